/*
 * Lays out the inner pill page of a card: a wheel of four slots on the left, two summary panels on
 * the right and three buttons below. The slots are generated from `POSITIONS`, whose order decides
 * where each one stands, and are named `position` plus the position's value.
 * `PfSmCardDetailNeiDan` finds the nodes by these names and fills them, so a renamed node must be
 * renamed there too.
 */
import {
  Divider,
  Emblem,
  full,
  Note,
  Panel,
  type Place,
  type PrefabChildren,
  Rich,
  size,
  TextButton,
  Title,
} from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { GearSlot } from '../kit';
import { POSITIONS } from './neiDanRules';
import { PfSmCardDetailNeiDan } from './pfSmCardDetailNeiDan';

/**
 * A titled panel. `place` is spread last, so a caller can replace the default `x` and `width` as
 * well as set the height.
 */
const Summary = ({ tid, children, ...place }: Place & { tid: string; children?: PrefabChildren }) => (
  <Panel ground="row" x={178} width={300} {...place}>
    <Title tid={tid} top={8} width={270} height={36} size={size.body} />
    <Divider top={44} width={260} />
    {children}
  </Panel>
);

/**
 * Even indexes go left and the first two go on top, so index 2 lands at x -96, y -100. In each
 * summary the note and the rich text share one spot, because the note shows only when there is no
 * text.
 */
export default (
  <node name="pfSmCardDetailNeiDan" {...full}>
    <PfSmCardDetailNeiDan />
    <PagePanel>
      <node name="wheel" x={-156} y={48}>
        <Emblem art="innerPill" color="#ffb0c8" width={84} y={-10} />
        {POSITIONS.map((position, index) => (
          <GearSlot
            name={`position${position}`}
            cell={104}
            x={index % 2 ? 96 : -96}
            y={index < 2 ? 120 : -100}
            hint="ui:icon-concentration-orb"
          />
        ))}
      </node>
      <Summary tid="NEI_DAN_MAIN" y={124} height={204}>
        <Note name="noPills" tid="NEI_DAN_NONE_WORN" y={-24} width={260} />
        <Rich name="attrs" x={-128} y={-24} align="left" width={260} height={136} size={size.small} lineHeight={33} />
      </Summary>
      <Summary tid="NEI_DAN_SUIT" y={-62} height={156}>
        <Note name="none" tid="NEI_DAN_SUIT_LOCK" y={-24} width={260} />
        <Rich name="suits" x={-128} y={-24} align="left" width={266} height={92} size={size.small} lineHeight={33} />
      </Summary>
      <TextButton name="btnTuJian" tid="GEAR_COMPENDIUM" metal="jade" x={-220} y={-192} />
      <TextButton name="btnSet" tid="NEI_DAN_SET" metal="jade" y={-192} />
      <TextButton name="btnCompose" tid="NEI_DAN_COMPOUND" x={220} y={-192} />
    </PagePanel>
  </node>
);
