/*
 * Draws one talent of the tree, bright with its level once learned and dim without a number at
 * level 0, and passes a tap on to the callback.
 */
import { Component, fill } from '@/ui';
import { Glow, ink, Sprite, Text } from '@/ui/kit';
import type { Talent } from '../compassTypes';

/** One talent of the tree. */
export class PfLPTianFuCellItem extends Component {
  /**
   * The callback is split off so that it receives the plain talent, without itself inside.
   */
  init({ cb, ...talent }: Talent & { cb: (talent: Talent) => void }): void {
    const { lv, levelMax, icon } = talent;
    fill(this, {
      '.': () => cb(talent),
      glow: lv > 0,
      sBg: { frame: lv ? 'compass:learned' : 'compass:unlearned' },
      sIcon: { frame: `items:${icon}`, color: lv ? '#FFFFFF' : '#696678' },
      lbValue: { show: lv > 0, text: `${lv}/${levelMax}` },
    });
  }
}

export const talentCell = (
  <node name="pfLPTianFuCellItem" width={96} height={96}>
    <PfLPTianFuCellItem />
    <Glow width={190} color="#a89cff" />
    <node name="sBg" width={92} height={92}>
      <Sprite />
    </node>
    <node name="sIcon" width={68} height={68}>
      <Sprite />
    </node>
    <Text name="lbValue" y={-38} size={28} bold outline={3} outlineColor={ink.rim} />
  </node>
);
