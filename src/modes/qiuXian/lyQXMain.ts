import { convertNum, gd, getItemIconByID, gnet, gui, gutil_char, sprintf_g } from '@/game';
import {
  copyNode,
  CountdownView,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { getOwnTeam } from '@/battle/preview/previewTeams';
import { skipFightKey } from '@/battle/preview/skipFight';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { RequestOf } from '@/core/events/reply';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import type { RoadMapView } from './map/roadMap';
import type { RoadPlace } from './map/roadModel';
import { boxStatusOf, qiuXianMgr, ROAD_DOT } from './qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from './qiuXianProto';
import { eventRewardOf, factorsOf, nextRowOf, percentOf, roadBoxes, roadEventOf } from './qiuXianRules';
import {
  EQiuXianEventType as Type,
  ERelicDifficulty,
  LAST_FLOOR,
  type QiuXianRecord,
  type RoadBoxRow,
} from './qiuXianTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXMain: void;
  }
}

const SHOP_LINK = 3025;
const CHEST_SCALE = 0.84;

/** The dialog of each station. */
const DIALOGS = {
  [Type.HIRE]: 'lyQXZhaoXian',
  [Type.REVIVE]: 'lyQXFuHuo',
  [Type.RECOVER]: 'lyQXZhiYu',
  [Type.SHOP]: 'lyQXFangShi',
} as const;
/** The layers that show the current step. They close when it is done. */
const OF_THE_STEP = [
  ...Object.values(DIALOGS),
  'lyMonsterInfo',
  'lyBuffSelect',
  'lyQXShengYiWu',
  'lyQXDifficultyPop',
  'lyQXPass',
];

type Choice = RequestOf<typeof QiuXianProto.XUAN_ZE>;

type Gain = NonNullable<QiuXianRecord['rewardList']>[number];

const run = () => qiuXianMgr.getQuiXianInfo() ?? {};

/** Names the run, floor and difficulty that a map belongs to. */
const floorKey = ({ refreshTs = 0, curFloor = 1, difficulty = 0 }: QiuXianRecord) =>
  `${refreshTs} ${curFloor} ${difficulty}`;
/** Names the step that the player is at. A market that he enters or a fight that he loses is still the same one. */
const stepKey = (record: QiuXianRecord) => `${floorKey(record)} ${record.curRow} ${nextRowOf(record)?.isFinish}`;

const drawGain = (cell: TileNode, { id, num }: Gain) =>
  fill(cell, { icon: { frame: getItemIconByID(id) }, num: convertNum(num) });

/** The road of seekers: the map of the current floor, with the run's stars, gains and menus. */
export class LyQXMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  map!: RoadMapView;
  gains!: ETileListView<Gain>;

  private readonly bXArr = roadBoxes();
  private readonly _chests: Node[] = [];
  /** The next chest to build. */
  private bXDataIdx = -1;
  /** The floor that the map shows; see `floorKey`. */
  private _shown = '';
  /** The step that the map shows; see `stepKey`. */
  private _step = '';

  private get totalLen(): number {
    return this.bXArr.at(-1)?.boxStar ?? 0;
  }

  override onInit(): void {
    const formationParm = { formationType: EFormationType.QIU_XIAN, type: EFightType.QIU_XIAN };
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm });
    fill(this, {
      lyQXJueSe: () => gui.openLayer('lyQXJueSe'),
      lyQXFuSheng: () => gui.openLayer('lyQXFuSheng'),
      lyQXShengYiWu: () =>
        qiuXianMgr.getBuff().length ? gui.openLayer('lyQXShengYiWu') : gui.tidTip('LYQXSHENGYIWU_0'),
      lyShangHuiMain: () => uiLink.open(SHOP_LINK),
    });
    this.follow();
    this.bXDataIdx = this.bXArr.length - 1;
    if (run().rowList?.length) this.initUI();
    else this.requestRun();
  }

  private follow(): void {
    const Event = QiuXianEvent;
    this.on(Event.QIAN_JIN, this.onForward);
    this.on(Event.XUAN_ZE, this.onChosen);
    this.on(Event.BAO_XIANG, this.updateChests);
    this.on(Event.GOU_MAI, ({ isGiveUp }) => {
      if (isGiveUp) this.openBuffs();
      this.refresh();
    });
    this.on(Event.SHI_YONG_FU_HUO, () => this.refresh());
    this.on([FightEvent.FIGHT_CLOSE, Event.NOTIFY], this.refreshAll);
    this.on([Event.CHOOSE_DIFFICULTY, Event.QING_QIU_SHU_JU], this.initUI);
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => {
      if (name === 'lyFormationMain') this.showCandle();
    });
  }

  // --- Drawing

  /** Shows the run from the start of its floor. */
  private initUI(): void {
    if (this._step !== stepKey(run())) for (const name of OF_THE_STEP) gui.closeLayer(name);
    this._step = stepKey(run());
    this._shown = floorKey(run());
    part(this, 'countdown', CountdownView).until(run().refreshTs ?? 0, {
      template: gutil_char('LYQXMAIN_6'),
      onEnd: () => this.requestRun(),
    });
    const taps = {
      onTap: (place: RoadPlace) => this.onTap(place),
      onDoor: (place: RoadPlace, to: ERelicDifficulty) => this.onDoor(place, to),
    };
    this.map.showFloor(run(), taps, () => this.openDue());
    this.updateBar();
    this.updateChests();
    this.updateRewards();
    this.showCandle();
    qiuXianMgr.qXFlag = true;
    redPointMgr.refresh(ROAD_DOT);
  }

  /** A reset may have brought another run or floor, which the map must then show from its start. */
  private refreshAll(): void {
    if (this._shown !== floorKey(run())) return this.initUI();
    this.openDue();
    this.updateBar();
    this.updateChests();
    this.refresh(true);
  }

  private refresh(all = false): void {
    this._step = stepKey(run());
    this.map.updateCeil(run(), all);
    this.updateRewards();
    this.showCandle();
  }

  private updateBar(): void {
    const { starNum = 0, curFloor = 1, difficulty = 0 } = run();
    const { totalLen } = this;
    const isHard = difficulty === ERelicDifficulty.HARD;
    fill(this, {
      starBar: { progress: totalLen ? starNum / totalLen : 0 },
      lblStars: sprintf_g('LYQXMAIN_8', starNum, totalLen),
      lblFloor: sprintf_g('LYQXMAIN_10', curFloor, gutil_char(isHard ? 'LYQXDIFFICULTY_1' : 'LYQXDIFFICULTY_0')),
      floorIcon: { frame: `sprite/seekers/${isHard ? 'hard' : 'floor'}${curFloor}` },
      scene: { frame: `sprite/landscape/${isHard ? 'seekersHard' : 'seekers'}` },
    });
  }

  private updateRewards(): void {
    const { rewardList = [] } = run();
    fill(this, { rewards: rewardList.length > 0 });
    this.gains.setRows(rewardList, drawGain, { keepPos: true });
  }

  private showCandle(): void {
    const { cards } = getOwnTeam(EFightType.QIU_XIAN);
    const health = cards.reduce((sum, { progress = 1 }) => sum + progress, 0) / (cards.length || 1);
    this.map.showCandle(health);
  }

  /** One chest a frame. */
  override update(): void {
    if (this.bXDataIdx < 0) return;
    const index = this.bXDataIdx--;
    const template = part(this, 'pfBaoXiangItem');
    const chest = copyNode(template);
    chest.name = 'chest';
    chest.active = true;
    template.parent!.addChild(chest);
    chest.scale = CHEST_SCALE;
    const { height } = template.parent!;
    chest.y = -height / 2 + (height / this.bXArr.length) * (index + 1);
    this._chests[index] = chest;
    this.drawChest(index);
  }

  private updateChests(): void {
    this._chests.forEach((_chest, index) => this.drawChest(index));
  }

  private drawChest(index: number): void {
    const box = this.bXArr[index]!;
    const status = boxStatusOf(box);
    const chest = this._chests[index]!;
    const end = index === this.bXArr.length - 1;
    part(chest, '.', PfBaoXiangItem).init({
      value: box.boxStar,
      status,
      end,
      dark: false,
      cb: () => this.onChest(box),
    });
    fill(chest, { '.': { dot: status === EReceiveStatus.FINISHED } });
  }

  // --- Steps

  private requestRun(): void {
    this.waitFor(gnet.request(QiuXianProto.QING_QIU_SHU_JU, {}));
  }

  /** Opens the choice that the run waits for, or takes a step whose request was lost. A battle's end asks again. */
  private openDue(): void {
    if (fightMgr.fighting) return;
    if (run().difficulty) {
      if (!this.openBuffs()) qiuXianMgr.checkEvent();
    } else if (!gui.checkLayer('lyQXDifficulty')) gui.openLayer('lyQXDifficulty');
  }

  private openBuffs(): boolean {
    const isDue = qiuXianMgr.checkBuff();
    if (isDue && !gui.checkLayer('lyBuffSelect')) qiuXianMgr.showBuffSelect();
    return isDue;
  }

  private onChest(box: RoadBoxRow): void {
    const status = boxStatusOf(box);
    if (status === EReceiveStatus.RECEIVED) gui.tidTip('sameless_1');
    else if (status === EReceiveStatus.UNFINISHED) gui.openLayer('lyqxBoxReward');
    else if (!this.isWaiting) this.waitFor(qiuXianMgr.ask(QiuXianProto.BAO_XIANG, {}));
  }

  private onTap(place: RoadPlace): void {
    if (this.isWaiting || this.openBuffs() || place.isFinish) return;
    const { eventType } = roadEventOf(place.eventId) ?? {};
    switch (eventType) {
      case Type.FIGHT:
        if (place.bCanSel) this.previewFight(place);
        return;
      case Type.HIRE:
      case Type.REVIVE:
      case Type.RECOVER:
      case Type.SHOP:
        return gui.openLayer(DIALOGS[eventType], place);
      case Type.EXIT:
        if (run().curFloor !== LAST_FLOOR) return;
        if (place.bCanSel) this.choose(place);
        else gui.tidTip('LYQXMAIN_13');
        return;
      case Type.BOX:
        if (place.bCanSel) this.choose(place);
        else gui.openLayer('lyBoxItemShow', { rewards: this.rewardsOf(place), tip: gutil_char('LYQXMAIN_22') });
    }
  }

  private rewardsOf = (place: RoadPlace) => eventRewardOf(place.eventId, run().difficulty);

  /** Chests and the last exit take effect at once. One that was chosen already only needs the step onto it. */
  private choose({ idx, eventId, eventIdx }: RoadPlace): void {
    if (eventIdx < 0) this.waitFor(qiuXianMgr.ask(QiuXianProto.XUAN_ZE, { idx, eventId }));
    else this.waitFor(qiuXianMgr.ask(QiuXianProto.QIAN_JIN, {}));
  }

  private onDoor(place: RoadPlace, difficulty: ERelicDifficulty): void {
    if (this.isWaiting || this.openBuffs()) return;
    if (!place.bCanSel) gui.tidTip('LYQXMAIN_13');
    else if (difficulty === ERelicDifficulty.HARD && !qiuXianMgr.checkHardEnable()) gui.tidTip('LYQXDIFFICULTY_6');
    else if (run().curFloor === 1) this.waitFor(qiuXianMgr.ask(QiuXianProto.QIAN_JIN, { difficulty }));
    else gui.openLayer('lyQXDifficultyPop', { difficulty });
  }

  private previewFight(place: RoadPlace): void {
    const { difficulty, curFloor } = run();
    const isHard = difficulty === ERelicDifficulty.HARD && curFloor === LAST_FLOOR;
    const { monsterTeam, monsterHpMpList } = place;
    gui.openLayer('lyMonsterInfo', {
      monsterTeam,
      monsterHpMpList,
      fightType: EFightType.QIU_XIAN,
      isFormation: true,
      rwd: this.rewardsOf(place),
      cb: () => this.fight(place),
      qx: isHard
        ? {
            tip: gutil_char('LYQXMAIN_25'),
            difficulty: sprintf_g('LYQXDIFFICULTY_3', percentOf(factorsOf(difficulty).strength)),
          }
        : undefined,
    });
  }

  private fight({ idx, eventId, id, monsterTeam, monsterHpMpList, eventIdx }: RoadPlace): void {
    const isJump = gd.user.get(skipFightKey(EFormationType.QIU_XIAN), false);
    const request = { idx, eventId, id, monsterTeam, monsterHpMpList, isJump };
    if (eventIdx < 0) this.waitFor(qiuXianMgr.ask(QiuXianProto.XUAN_ZE, request));
    else this.startFight(request);
  }

  private startFight({ id, idx, monsterTeam, monsterHpMpList, isJump }: Choice): void {
    gui.closeLayer('lyMonsterInfo');
    fightMgr.fight(EFightType.QIU_XIAN, { id, idx, monsterTeam, monsterHpMpList, isJump });
  }

  private onChosen(choice: Choice): void {
    const { eventType } = roadEventOf(choice.eventId) ?? {};
    if (eventType === Type.FIGHT) this.startFight(choice);
    if (eventType === Type.HIRE || eventType === Type.REVIVE || eventType === Type.RECOVER)
      gui.closeLayer(DIALOGS[eventType]);
    this.refresh();
    if (eventType === Type.EXIT) qiuXianMgr.checkEvent();
    else if (eventType !== Type.FIGHT && eventType !== Type.SHOP) this.openBuffs();
  }

  private onForward(): void {
    const { curRow = 0, rowList = [], curFloor } = run();
    if (curRow === 0) return this.initUI();
    this.refresh();
    if (curFloor === LAST_FLOOR && curRow === rowList.length - 1) gui.openLayer('lyQXPass');
  }
}
