/*
 * Fills the presentation with the look of the given tool, plays a sound and reports the dialog to
 * the guide. The level in the entry matters, since it decides which skill is described; newTools
 * passes level 1 for a tool that isn't owned yet.
 */
import { EAudio, gaudio } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, type Layers, UIBase } from '@/ui';
import type { FaQiEntry } from '../gearTypes';
import { toolLook } from './tools';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMNewFaqi: { ext: FaQiEntry };
  }
}

const EFFECT_CHANNEL = 1;

/** Presents a magic tool and its skill. */
export class LySMNewFaqi extends UIBase {
  override init({ ext }: Layers['lySMNewFaqi']): void {
    const { icon, name, desc } = toolLook(ext);
    fill(this, { 'ribbon/title': { tid: 'GEAR_NEW_TOOL' }, icon: { frame: icon }, tName: name, tDesc: desc });
    gaudio.effect(EFFECT_CHANNEL, EAudio.TU_PO);
  }

  override onDialogUiIn(): void {
    tellGuide(this.node.name);
  }
}
