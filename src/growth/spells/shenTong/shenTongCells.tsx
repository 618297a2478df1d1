import { EXlsName, getNumById, getTxt, gutil_char, sprintf_g } from '@/game';
import { fill, grayNodeState, part, Skeleton, UIBase } from '@/ui';
import { Badge, Heading, type Place, size, Sprite, Text } from '@/ui/kit';
import { composeNeed } from '../../treasures/treasureRules';
import { ShenTongStatus } from '../spellTypes';
import { BY_LEVEL, powerRow } from './shenTongRules';

const LEVEL_GROUNDS = ['ui:row-on', 'ui:row'];

export interface ShenTongItem {
  id: number;
  /** The id of the name in TXT_ITEM. */
  name: number;
  type: number;
  lv: number;
  /** "shenTong" in the list of powers. Elsewhere the cell shows no status. */
  mode?: string;
  status: ShenTongStatus;
  fragmentId: number;
  cb?(item: ShenTongItem): void;
}

/** A divine power. One that is not comprehended is grey, or marked once its fragments suffice. */
export class PfSTItem extends UIBase {
  override init(item: ShenTongItem): void {
    const { id, name, type, lv, mode, status, fragmentId } = item;
    const icon = powerRow(id)?.icon;
    const isUnknown = mode === 'shenTong' && status === ShenTongStatus.WEILINGWU;
    const isReady = isUnknown && getNumById(fragmentId) >= composeNeed(fragmentId);
    fill(this, {
      '.': () => item.cb?.(item),
      icon: { frame: icon ? `items:${icon}` : null },
      name: getTxt(EXlsName.TXT_ITEM, name) + (type === BY_LEVEL && lv ? `+${lv}` : ''),
      mark: isReady,
    });
    grayNodeState(part(this, 'content'), isUnknown && !isReady, true, false);
  }
}

export class PfSTTitle extends UIBase {
  override init({ txt = '' }: { txt?: string }): void {
    fill(this, { txt });
  }
}

/** One level or star of a power. `idx` picks its background, and only the first background has the effect. */
export class PfSTXiuLianLvItem extends UIBase {
  override init({ id, lv, idx, playAnim }: { id: number; lv: number; idx: number; playAnim?: boolean }): void {
    const { type, maxLevel = 0, maxStar = 0 } = powerRow(id) ?? {};
    const numeral = gutil_char<string[]>('LYSTLINGWU_3')[lv - 1];
    if (type !== BY_LEVEL) fill(this, { txt: { show: lv <= maxStar, text: sprintf_g('LYSTLINGWU_11', numeral) } });
    else if (lv <= maxLevel) fill(this, { txt: { show: true, text: sprintf_g('LYSTLINGWU_12', lv) } });
    fill(this, { '.': { frame: LEVEL_GROUNDS[idx] }, effect: idx === 0 });
    const effect = part(this, 'effect', Skeleton);
    effect.node.opacity = playAnim ? 255 : 0;
    effect.speed = playAnim ? 1 : 0;
    if (playAnim) effect.play('animation', false);
  }
}

export const ShenTongCell = (place: Place) => (
  <node name="pfSTItem" width={156} height={170} {...place}>
    <PfSTItem />
    <node name="content">
      <node y={26} width={108} height={108}>
        <Sprite frame="ui:round" />
      </node>
      <node name="icon" y={26} width={88} height={88}>
        <Sprite />
      </node>
      <Text name="name" y={-58} width={150} height={50} size={size.note} lineHeight={23} />
    </node>
    <Badge name="mark" x={42} y={66} />
  </node>
);

export const ShenTongTitle = (place: Place) => (
  <node name="pfSTTitle" height={52} {...place}>
    <PfSTTitle />
    <Heading />
  </node>
);

export const ShenTongLevel = (place: Place) => (
  <node name="pfSTXiuLianLvItem" width={120} height={52} {...place}>
    <Sprite />
    <PfSTXiuLianLvItem />
    <Text name="txt" size={size.small} width={110} height={32} />
    <node name="effect" scale={0.5}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);
