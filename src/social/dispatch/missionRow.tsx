import {
  convertSecondToTime,
  convertSecondToTime3,
  gd,
  getItemIconByID,
  gutil_char,
  isItemsEnough,
  qualityColorHex,
  sprintf_g,
} from '@/game';
import { Component, fill, part, showRows } from '@/ui';
import { Bar, ink, Layout, metals, Note, type Place, Rich, Sprite, Text } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import type { DispatchRecord } from '../tasks/records/dispatches';
import { speedUpPrice, withPrice } from './missions';

export enum EMissionState {
  OFFERED = 1,
  UNDER_WAY,
  DONE,
}

const { OFFERED, UNDER_WAY, DONE } = EMissionState;
const BUTTONS = { [OFFERED]: metals.jade, [UNDER_WAY]: metals.plain, [DONE]: metals.gold };

export const stateOf = ({ ts }: DispatchRecord): EMissionState => (!ts ? OFFERED : ts > gd.sysTs ? UNDER_WAY : DONE);

function buttonText(mission: DispatchRecord): string {
  const state = stateOf(mission);
  if (state !== UNDER_WAY) return gutil_char<string[]>('LYMISSIONSMAIN_2')[state] ?? '';
  const price = speedUpPrice(mission);
  return price ? withPrice('LYMISSIONSMAIN_15', price.id, price.num) : gutil_char('LYMISSIONSMAIN_16');
}

export class MissionRowView extends Component {
  private _mission!: DispatchRecord;

  show(mission: DispatchRecord, onTap: () => void): void {
    const { title, quality, star = 0, time, spend, rewards, ts } = (this._mission = mission);
    const [priceId = 0, price = 0] = spend[0] ?? [];
    part(this, 'goods', GoodsRowView).show(rewards);
    showRows(part(this, 'gems'), Array.from({ length: quality - 1 }), () => {});
    fill(this, {
      title: { text: title, color: qualityColorHex[quality] },
      titleBg: { color: qualityColorHex[quality] },
      taskDes: sprintf_g('LYMISSIONSMAIN_DEMANDS', star, convertSecondToTime3(60 * time)),
      cost: !ts,
      'cost/icon': { frame: getItemIconByID(priceId) },
      'cost/num': { text: price, color: isItemsEnough(spend) ? ink.text : ink.bad },
      btnType: onTap,
    });
    this.unschedule(this.updateProgress);
    this.schedule(this.updateProgress, 1);
    this.updateProgress();
  }

  private updateProgress(): void {
    const mission = this._mission;
    const state = stateOf(mission);
    const left = Math.max(0, (mission.ts - gd.sysTs) / 1000);
    const text = state === DONE ? gutil_char('LYMISSIONSMAIN_12') : convertSecondToTime(Math.ceil(left));
    fill(this, {
      '.': { frame: state === DONE ? 'ui:plate-lit' : 'ui:plate' },
      bar: { show: state !== OFFERED, progress: 1 - left / (60 * mission.time), text },
      btnType: { frame: `${BUTTONS[state].frame}-small` },
      lb: { text: buttonText(mission), color: BUTTONS[state].color },
    });
    if (state !== UNDER_WAY) this.unschedule(this.updateProgress);
  }
}

/** A mission with its rewards, and its price or its countdown. */
export const MissionRow = (place: Place) => (
  <node name="pfMissionsItem" width={672} height={172} {...place}>
    <Sprite frame="ui:plate" />
    <MissionRowView />
    <node name="titleBg" left={14} top={16} width={6} height={28}>
      <Sprite frame="ui:white" />
    </node>
    <node left={32} top={6} height={48}>
      <Layout spacingX={12} />
      <Text name="title" bold />
      {/* They count the quality as on item cells, for players who can't tell the colours apart. */}
      <node name="gems" height={12}>
        <Layout />
        <node width={12} height={12}>
          <Sprite frame="ui:dot-on" />
        </node>
      </node>
    </node>
    <Note name="taskDes" align="right" right={24} top={6} width={230} height={48} />
    <GoodsRow left={22} width={210} bottom={12} />
    <Bar look="gold" text="" width={220} x={24} bottom={44} />
    <node name="cost" x={84} bottom={38} width={120} height={40}>
      <node name="icon" left={0} width={40} height={40}>
        <Sprite />
      </node>
      <Text name="num" align="left" left={46} />
    </node>
    <node name="btnType" right={20} bottom={30} width={164} height={56}>
      <Sprite />
      <Rich name="lb" imageAtlas="items" bold y={2} width={152} height={44} />
    </node>
  </node>
);
