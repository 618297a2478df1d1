import { EXlsName, gd, getServerOpenDay, getTxt, goodsOf, gui, gutil_char, gxls, sprintf_g, today } from '@/game';
import { fill, type Layers, part, Skeleton, tween, UIBase, UIType } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import { fightMgr } from '@/battle/flow/fightMgr';
import { buffTextOf } from '@/battle/screen/buffs/buffCard';
import { type ECampTowerType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { powerTextOf, previewFloor } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { PfStageRewardItem } from '../stages/pfStageRewardItem';
import { nextStageOf } from '../stages/stageTasks';
import { SLMJCAMPTYPES } from '../trialTypes';
import { nextFloorOf } from './nextFloor';
import {
  campBuffOf,
  floorsOf,
  isTowerOpen,
  obstacleOf,
  spiritSubTypeOf,
  stageGroupOf,
  unlockedFloors,
  weekdaysOf,
} from './towerRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the tower to show, in the order wind, fire, water, earth. */
    lySLMJMain: { idx?: number } | void;
  }
}

/** The card of each tower's guardian and the colour of its light, in the order of the camps. */
const guardians = [
  { card: 3301, color: '#a8ffd8' },
  { card: 4301, color: '#ffa860' },
  { card: 5301, color: '#90d0ff' },
  { card: 6201, color: '#ffd890' },
];

const isOpenNow = (camp: ECampTowerType) => isTowerOpen(liLianMgr.getCampTowerByType(camp), gd.sysTs);

/** The index of the first tower that is open today. */
const openTower = () => Math.max(0, SLMJCAMPTYPES.findIndex(isOpenNow));

const shownFloorOf = (camp: ECampTowerType) =>
  floorsOf(camp)[(liLianMgr.getCampTowerByType(camp).maxFloor ?? 1) - 1] ?? floorsOf(camp).at(-1)!;

function weekdayText(camp: ECampTowerType): string {
  const names = gutil_char<string[]>('LYSLMJMAIN_DAYS');
  const days = weekdaysOf(camp).map((day) => names[day - 1]);
  return sprintf_g('LYSLMJMAIN_WEEKLY', days.join(''));
}

/** The towers of the four spirits: a strip of the towers, and the guardian of the chosen one. */
export class LySLMJMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  private _index = 0;

  private get camp(): ECampTowerType {
    return SLMJCAMPTYPES[this._index]!;
  }

  override init(parameters: Layers['lySLMJMain']): void {
    this.on([LiLianEvent.SLMJ_CHANGE, RenWuEvent.UPDATE_ALL], this.refresh);
    this.followTime(
      () => `${today()} ${openTower()}`,
      () => this.select(openTower()),
    );
    fill(this, {
      btnLeft: () => this.select(this._index - 1),
      btnRight: () => this.select(this._index + 1),
      btnTZ: () => this.challenge(),
      btnMax: () => gui.tidTip('sameless_48'),
      btnDetail: () => previewFloor(floorsOf(this.camp)[liLianMgr.getTowerMaxFloor(this.camp) - 1]),
    });
    part(this, 'pfBtnFormation', PfBtnFormation).init();
    this.select(parameters?.idx ?? openTower());
  }

  private select(index: number): void {
    this._index = (index + SLMJCAMPTYPES.length) % SLMJCAMPTYPES.length;
    this.refresh();
    const flash = part(this, 'changeSK');
    flash.opacity = 255;
    tween(flash).to(0.5, { opacity: 0 }).start();
  }

  private refresh(): void {
    SLMJCAMPTYPES.forEach((camp, index) => {
      fill(part(this, `camp${index}`), {
        '.': { click: () => this.select(index), dot: liLianMgr.refreshSLMJRedPoint(stageGroupOf(camp)) },
        icon: { grey: !isOpenNow(camp) },
        floor: sprintf_g('sameless_36', shownFloorOf(camp).lv),
        des: weekdayText(camp),
        select: index === this._index,
      });
    });
    this.showGuardian();
    this.showFloor();
  }

  private showGuardian(): void {
    const { camp } = this;
    const { card, color } = guardians[this._index]!;
    const buff = campBuffOf(camp);
    const battle = gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, spiritSubTypeOf(camp));
    part(this, 'guardian', FigureView).show(card);
    fill(this, {
      bgS: { frame: `sprite/landscape/spirit${camp}` },
      aura: { color },
      changeSK: { color },
      slTxtS: getTxt(EXlsName.TXT_DESC, battle?.txtDesc),
      buff: !!buff,
      buffCampIcon: gutil_char<string[]>('LYSLMJMAIN_3')[buff?.textIndex ?? 0] ?? '',
      skillDesc: buffTextOf(buff?.skill ?? 0)._desc ?? '',
    });
  }

  private showFloor(): void {
    const { camp } = this;
    const tower = liLianMgr.getCampTowerByType(camp);
    const day = getServerOpenDay(serverOpenTs());
    const obstacle = obstacleOf(camp, tower, gd.sysTs, day);
    const [cleared, unlocked] = [(tower.maxFloor ?? 1) - 1, unlockedFloors(camp, day)];
    const { lv, monsterTeam, reward } = shownFloorOf(camp);
    const stages = { type: ETaskType.CAMP_TOWER, subType: stageGroupOf(camp) };
    const isAtTop = obstacle === 'top';

    part(this, 'pfStageRewardItem', PfStageRewardItem).init(stages);
    part(this, 'panelReward', GoodsRowView).show(goodsOf(reward), { received: isAtTop && !nextStageOf(stages) });
    part(this, 'cardSpine', Skeleton).color = obstacle ? '#6D6D6D' : '#FFFFFF';
    fill(this, {
      lbFloor: sprintf_g('sameless_36', lv),
      boss: !isAtTop && leaderOf(monsterTeam).isBoss,
      lbPower: { show: !isAtTop, text: powerTextOf(monsterTeam) },
      leftTime: {
        show: isOpenNow(camp),
        text: sprintf_g('LYLLCLIMBINGTOWER_19', cleared < unlocked ? '#63e172' : '#ff7358', cleared, unlocked),
      },
      btnTZ: { show: !isAtTop, grey: !!obstacle },
      btnToggle: !isAtTop,
      btnMax: isAtTop,
    });
  }

  private challenge(): void {
    const { camp } = this;
    const battle = nextFloorOf(camp);
    const remember = () =>
      liLianMgr.setTempData('lySLMJMain', { campIdx: camp, fIdx: liLianMgr.getTowerMaxFloor(camp) });
    if (battle) fightMgr.fight(EFightType.SI_LING_TOWER, battle, remember);
  }
}
