import { EXlsName, getTxt, gnet, gui, isItemsEnough, sprintf_g } from '@/game';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { isValidMonsterTeam } from '@/battle/sim/kinds/monsterTeams';
import { cardMgr } from '@/cards/cardMgr';
import { CardUtil } from '@/cards/cardUtil';
import { setInfoLittleCard } from '@/cards/cells/littleCard';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { clamp } from '@/engine/math';
import { pointMgr } from '@/shell/points/pointMgr';
import { fill, part, showRows, UIBase } from '@/ui';
import { worldHooks } from '../../worldHooks';
import { WJCityProto } from '../../worldProto';
import type { ButtonRow } from '../../worldRows';
import { conditionOf, costOf, enemyOf } from '../../worldRules';
import { EEventCondition } from '../../worldTypes';
import { scriptRow, stepButtons, stepRow } from '../cityRules';
import type { CityRun } from '../cityTypes';
import { wjCity } from '../wjCityMgr';

interface Choice {
  eventId: number;
  buttonId: number;
}

const openFormation = () => gui.openLayer('lyFormationMain', { type: EFightType.FMT, cb: () => {} });

function fight({ eventId, buttonId }: Choice, monsterTeam: MonsterTeam): void {
  fightMgr.fight(EFightType.FMT, { id: eventId, monsterTeam, buttonId, ext: JSON.stringify({ buttonId, _id: '' }) });
}

/** The current step of a run with its answers, and the team with the wounds that it carries. */
export class RunStep extends UIBase {
  override onInit(): void {
    fill(this, { btnFormation: openFormation });
    this.on(FightEvent.MONSTER_TEAM, ({ monsterTeam, body }) => {
      if (body.fightType === EFightType.FMT && monsterTeam)
        fight(body.ext as Choice, monsterTeam as unknown as MonsterTeam);
    });
  }

  show({ id, events = [], isSetFormation }: CityRun): void {
    if (!isSetFormation) openFormation();
    const [eventId = 0] = events;
    const eventNum = scriptRow(id)?.eventNum ?? 0;
    fill(this, {
      lbStep: sprintf_g('LYFMTMAIN_3', eventNum - events.length + 1, eventNum),
      lbStory: getTxt(EXlsName.TXT_EVENT, stepRow(eventId)?.txtEvent, 'desc'),
    });

    const buttons = stepButtons(eventId);
    const row = part(this, 'answers');
    showRows(
      row,
      buttons,
      (node, button) => {
        fill(node, {
          '.': { text: getTxt(EXlsName.TXT_BUTTON, button.txtButton), click: () => this.answer(eventId, button) },
        });
      },
      row.children.at(-1),
    );
    this.showTeam();
  }

  private showTeam(): void {
    const { hmp } = fightMgr.getFormationExt(EFightType.FMT);
    const team = formationMgr.get(EFormationType.FMT);
    part(this, 'team').children.forEach((slot, index) => {
      const uniqueId = team[index]?.uniqueId;
      const card = uniqueId ? cardMgr.getCardByUuid(uniqueId) : undefined;
      fill(slot, { card: !!card, bar: !!card });
      if (!card) return;
      const carried = hmp?.[card.uniqueId];
      const fullHp = Math.max(CardUtil.getCard(card.cardItem, undefined, carried).baseAttr.hp ?? 0, 1);
      const health = clamp((carried?.curHp ?? fullHp) / fullHp, 0, 1);
      setInfoLittleCard(part(slot, 'card'), card);
      fill(slot, { card: { grey: !health }, bar: { progress: health } });
    });
  }

  private answer(eventId: number, button: ButtonRow): void {
    if (this.isWaiting) return;
    if (!wjCity.getFMTInfo()?.isSetFormation) return void openFormation();
    const choice = { eventId, buttonId: button.id };
    const enemy = enemyOf(button);
    if (enemy) {
      if (isValidMonsterTeam(enemy)) return fight(choice, enemy);
      return fightMgr.requestMonsterTeam(EFightType.FMT, [enemy].flat()[0]!, choice);
    }
    if (button.needType === EEventCondition.TIDEMARK_PAI)
      return worldHooks.openRunDuel?.({ ...choice, enemyId: Number(button.needPara) });
    const condition = conditionOf(button);
    const isMet = condition ? pointMgr.check(...condition) : isItemsEnough(costOf(button));
    if (isMet) this.waitFor(gnet.request(WJCityProto.DO_CITY_FMT_EVENT, { buttonId: button.id }));
    else gui.showTips(getTxt(EXlsName.TXT_BUTTON, button.txtButton, 'infoTxt'));
  }
}
