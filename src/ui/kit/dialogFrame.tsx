import type { PrefabChildren } from '@/engine/prefab/element';
import { CloseButton } from '../frame/press/closeButton';
import { SignButton } from './button';
import { Divider, Panel } from './panel';
import type { Place } from './place';
import { Title } from './text';

/** From its upper edge to where the content begins. */
export const DIALOG_HEAD = 108;

/**
 * A dialog on the night with its title and a way out. Most dialogs are sheets of paper instead, which `createDialog` puts
 * around their content.
 */
export const DialogFrame = ({
  tid,
  text,
  close = 'btnClose',
  children,
  ...place
}: Place & { tid?: string; text?: string; close?: string | false; children?: PrefabChildren }) => (
  <Panel ground="dialog" name="dialog" width={660} {...place}>
    <Title name="title" tid={tid} text={text} top={26} />
    <Divider top={84} />
    {close && (
      <SignButton name={close} sign="close" right={10} top={10}>
        <CloseButton />
      </SignButton>
    )}
    {children}
  </Panel>
);
