import { convertNum, EXlsName, gui, gutil_char, gxls } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { CostLineView, GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { fill, type Node, part, UIBase, UIType } from '@/ui';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieEvent } from '../worldEvents';
import type { ButtonRow } from '../worldRows';
import { buttonRow, buttonsOf, buttonText, costOf, enemyOf, eventRow, eventText, npcRow, placeOf } from '../worldRules';
import type { EventToDo } from '../worldTypes';
import { SpeakerView } from './speaker';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJEventInfo: EventToDo & { npcId?: number };
  }
}

/** An event that lets the player choose: its story, and a row for each answer with what it needs and gives. */
export class LyWJEventInfo extends UIBase {
  protected override _uiType = UIType.NORMAL;
  answers!: Node;

  override init(event: EventToDo & { npcId?: number }): void {
    const npcId = event.npcId ?? eventRow(event.id)?.npc ?? 0;
    const buttons = buttonsOf(event.id).flatMap((id) => buttonRow(id) ?? []);
    const hasPanel = !buttons.length && !!gxls.getter.getByIdAndName(EXlsName.CARD_NPC, npcId);
    fill(this, {
      lbName: eventText(event.id),
      lbDesc: eventText(event.id, 'desc'),
      btnNpc: { show: hasPanel, click: () => this.visit(npcId, event) },
    });
    part(this, 'speaker', SpeakerView).show(figureOf(npcId));
    this.answers.children.forEach((row, index) => this.showAnswer(row, event, buttons[index]));

    this.on(FightEvent.FIGHT_BEGIN, this.close);
    this.on([WanJieEvent.GET_WORLD_EVENTS, WanJieEvent.WORLD_DATA], () => {
      if (event._id && !wanJieMgr.eventByUID(event._id)) this.close();
    });
  }

  private showAnswer(row: Node, event: EventToDo, button: ButtonRow | undefined): void {
    row.active = !!button;
    if (!button) return;
    const enemy = enemyOf(button);
    const team = enemy && gxls.getter.transformMonsterTeam(enemy, { roleLv: userMgr.lv });
    fill(row, {
      btnAnswer: { text: buttonText(button.id), click: () => this.answer(event, button) },
      power: team ? `${gutil_char('WJ_POWER')} ${convertNum(gxls.getter.calcMonsterTeamCE(team))}` : '',
    });
    part(row, 'cost', CostLineView).show(costOf(button));
    part(row, 'goods', GoodsRowView).show(button.goods ?? []);
  }

  private answer({ id, _id, data }: EventToDo, button: ButtonRow): void {
    if (this.isWaiting) return;
    const request = wanJieMgr.doEvent(id, button.id, _id, false, data?.taskId);
    if (request) this.waitFor(request, () => this.close());
  }

  private visit(id: number, { pos }: EventToDo): void {
    gui.openLayer('lyWJNPCInfo', { id, pos: placeOf(pos) });
    this.close();
  }

  private close(): void {
    gui.closeLayer('lyWJEventInfo');
  }
}

/** The map's model of a person or monster is named "figure:" or "giant:" and then as a card's figure. */
const figureOf = (npcId: number) => npcRow(npcId)?.model?.match(/^(?:figure|giant):(.+)/)?.[1];
