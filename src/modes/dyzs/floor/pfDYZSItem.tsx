import { EXlsName, getTxt, gutil_char, gxls } from '@/game';
import { Component, fill, part, stopTweens, tween } from '@/ui';
import { Bar, Float, Glow, ink, outlined, type Place, size, Sprite, Text } from '@/ui/kit';
import { leaderOf } from '@/battle/flow/enemySide';
import { cardRowOf } from '@/cards/cardValues';
import { EDYZSType } from '../../trials/trialTypes';
import { eventRowOf, FLOOR_BOSS } from '../dyzsRules';
import type { DyzsCellData } from './floorModel';

/** One stone of the map, with the exit, a monster or an event on it. */
export class PfDYZSItem extends Component {
  init(data: DyzsCellData): void {
    const isOpen = data.type !== EDYZSType.EVENT || data.isFinish;
    fill(this, { bg: { frame: `sprite/flood/stone${Number(isOpen)}` }, monsterNode: false, eventIcon: false });
    fill(this, { nEnter: data.type === EDYZSType.TRANFOR, nameBg: false });

    if (data.type === EDYZSType.TRANFOR) {
      fill(this, { gate: { grey: !data.isFinish }, light: data.isFinish });
      this.showName(gutil_char('LYDYZSMAIN_14'));
    } else if (data.type === EDYZSType.BOSS) {
      if (data.monsterHp > 0 && data.monsterTeamId) this.showMonster(data.monsterTeamId, data.monsterHp, data.posIdx);
    } else if (data.isFinish && data.event) this.showEvent(data.event.id, data.isShowAni);
  }

  private showName(text: string, color: string = ink.text): void {
    fill(this, { nameBg: true, txtName: { text, color } });
  }

  private showMonster(team: number, hp: number, index: number): void {
    const head = cardRowOf(leaderOf(team).cardId)?.cardHeadCircle ?? 'tx_y03';
    const level = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, team)?.lv ?? '';
    part(this, 'monsterNode').scale = index === FLOOR_BOSS ? 1.2 : 1;
    fill(this, {
      monsterNode: true,
      icon: { frame: `userIcon:${head}` },
      bar: { progress: hp / gxls.getter.getMonsterTeamHp(team) },
    });
    this.showName(gutil_char('sameless_72') + level, '#feeb7d');
  }

  private showEvent(eventId: number, isShowAni: boolean): void {
    const row = eventRowOf(eventId);
    if (!row) return;
    const icon = part(this, 'eventIcon');
    stopTweens(icon);
    icon.opacity = 255;
    fill(this, { eventIcon: { show: true, frame: `eventIcon:${row.icon}` } });
    this.showName(getTxt(EXlsName.TXT_DESC, row.txtDesc));
    if (!isShowAni) return;
    tween(icon)
      .delay(1.2)
      .to(2, { opacity: 0 }, { easing: 'sineInOut' })
      .call(() => icon.active && fill(this, { nameBg: false }))
      .start();
  }
}

/** Stones float at different speeds, so that the map doesn't move as one. */
export const FloorCell = ({ seconds, ...place }: Place & { seconds: number }) => (
  <node width={150} height={98} {...place}>
    <PfDYZSItem />
    <Float reach={4} seconds={seconds} />
    <node name="bg" y={-26} width={180} height={96}>
      <Sprite />
    </node>
    <node name="nEnter" y={34}>
      <Glow name="light" width={260} />
      <node name="gate" width={130} height={130}>
        <Sprite frame="sprite/emblem/floodGate" />
      </node>
    </node>
    <node name="monsterNode" y={26}>
      <Glow color="#ff6a4a" width={190} />
      <node name="icon" width={92} height={92}>
        <Sprite />
      </node>
      <Bar look="red" y={-40} width={100} height={14} />
    </node>
    <node name="eventIcon" y={16} width={84} height={84}>
      <Sprite />
    </node>
    <node name="nameBg" y={-42} width={150} height={30}>
      <Sprite frame="ui:title-plate" />
      <Text name="txtName" size={size.note} bold {...outlined} />
    </node>
  </node>
);
