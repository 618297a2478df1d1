/*
 * Drives the full-screen page of the heart demon trial: the demon to fight, the team with its
 * fallen cards, the round's progress and the first places of the ranking. Each refresh reads the
 * run and the formation anew from their managers, while the ranking arrives by event after a
 * request. Team changes pass a guard that refuses them while the run carries card health, and both
 * ways of starting a fight end in liLianMgr.fightTiaoZhan. The page itself stores the player's
 * rank, which the reward popup needs later.
 */
import { EXlsName, gd, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, part, Skeleton, UIBase, UIType } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { cardMgr } from '@/cards/cardMgr';
import { setInfoLittleCard } from '@/cards/cells';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationEvent, FormationLength } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { FigureView } from '@/cards/kit';
import { onCardsPicked } from '@/cards/pickers/cardPickerLayer';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView } from '@/items/kit';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { type RankReply, SJRankingEvent } from '@/ranks/rankTypes';
import { uiLink } from '@/shell/links/uiLink';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { DIMMED, powerTextOf } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { xinMoFloors } from '../runs/runFloors';
import { PfStageRewardItem } from '../stages/pfStageRewardItem';
import { HEART_DEMONS } from '../stages/stageTasks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXinMoChallenge: void;
  }
}

const RANKING_LINK = 2030;
/**
 * Zero-based places, which serve both as indexes into the ranking and as suffixes of the name and
 * num labels.
 */
const LEADERS = [0, 1, 2];
const formationType = EFormationType.XIN_MO;

const rankBands = () => getConfigByFilter(EXlsName.XIN_MO_RANK_REWARD, () => true);
/**
 * The run counts as under way once it carries at least one card's health; a missing run or an
 * empty list leaves the team free to change.
 */
const isUnderWay = () => !!liLianMgr.getXinMo()?.cardHpMpList?.length;

/** The heart demons: the next demon, the player's team with its wounds, and the top of the ranking. */
export class LyXinMoChallenge extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  /**
   * Stays 0 until the first ranking reply, and 0 also stands for having no rank.
   */
  private myRank = 0;

  override onInit(): void {
    this.on([LiLianEvent.XIN_MO_CHANGE, FormationEvent.SET], this.refresh);
    this.on([FightEvent.FIGHT_CLOSE, TimeTriggerEvent.H_24], this.requestRanking);
    this.on(SJRankingEvent.GET_RANKING, this.onRanking);
    // Positions start at 1 and follow the order of the picked list, so its third card gets
    // position 3.
    onCardsPicked(this, ({ list }) =>
      formationMgr.set(
        formationType,
        list.map((uniqueId, index) => ({ uniqueId, position: index + 1 })),
      ),
    );
    fill(this, {
      btnTZ: () => this.challenge(false),
      btnBJDW: () => this.unlessUnderWay(() => this.pickCards()),
      btnRank: () => uiLink.open(RANKING_LINK),
      // The rank is read at the click, so the popup gets the latest reply and not the 0 from
      // onInit.
      btnDetails: () => gui.openLayer('lyRewardsPopup', { data: [{ data: rankBands(), myRank: this.myRank }] }),
    });
    const arrange = () => gui.openLayer('lyFormationMain', { formationType, type: EFightType.XIN_MO });
    // The guard is evaluated at the click, because a run may have begun since this button was set
    // up.
    const button = { formationParm: { formationType }, cb: () => this.unlessUnderWay(arrange) };
    part(this, 'pfBtnFormation', PfBtnFormation).init(button);
    part(this, 'pfStageRewardItem', PfStageRewardItem).init(HEART_DEMONS);
    this.refresh();
    this.requestRanking();
  }

  private refresh(): void {
    // Without a run all three floors count as 1, so the page shows the first demon and offers no
    // restart.
    const { curFloor = 1, initFloor = 1, maxFloor = 1 } = liLianMgr.getXinMo() ?? {};
    const { round, bout, monsterTeam } = xinMoFloors.nearest(curFloor);
    // Once curFloor has no floor of its own, `nearest` above still supplies a demon to draw, which
    // is then dimmed and marked as passed.
    const isAllCleared = !xinMoFloors.at(curFloor);
    const { cardId, name } = leaderOf(monsterTeam);
    // A restart needs progress beyond the run's starting floor: with initFloor 6, curFloor 6 gives
    // just a tip, while curFloor 7 lets the button restart.
    const canReset = curFloor > initFloor;
    part(this, 'bossSK', FigureView).show(cardId);
    part(this, 'cardSpine', Skeleton).color = isAllCleared ? DIMMED : '#FFFFFF';
    // The goods come from the best floor reached, not the current one, and their amounts are
    // dropped.
    part(this, 'rewardBox', GoodsRowView).show(goodsOf(xinMoFloors.nearest(maxFloor).reward).map(([id]) => ({ id })));
    fill(this, {
      tgDesL: sprintf_g('LYLLZYCHALLENGE_11', round, bout),
      curGQL: sprintf_g('LYLLZYCHALLENGE_23', round, xinMoFloors.ofRound(round).length),
      bossName: name,
      tPower: powerTextOf(monsterTeam),
      btnTZ: !isAllCleared,
      pass: isAllCleared,
      btnCXTZ: { grey: !canReset, click: () => (canReset ? this.challenge(true) : gui.tidTip('LYLLZYCHALLENGE_28')) },
      pfBtnFormation: { grey: isUnderWay() },
    });
    this.showTeam();
  }

  private showTeam(): void {
    const carried = liLianMgr.getXinMo()?.cardHpMpList ?? [];
    part(this, 'cardC').children.forEach((slot, index) => {
      // Slots are matched by position and not by list order, so a gap in the formation leaves its
      // own slot empty: child 0 looks for position 1.
      const uniqueId = formationMgr.get(formationType).find(({ position }) => position === index + 1)?.uniqueId;
      const card = uniqueId ? cardMgr.getCardByUuid(uniqueId) : undefined;
      // A card without an entry in the list is drawn as healthy; one with an entry and a curHp of
      // 0 turns grey.
      const hasFallen = carried.some((each) => each.uniqueId === uniqueId && !each.curHp);
      if (card) setInfoLittleCard(part(slot, 'card'), card);
      fill(slot, { card: { show: !!card, grey: hasFallen } });
    });
  }

  private challenge(isRe: boolean): void {
    // Saved before the fight starts, so the value is the best floor as it stood beforehand.
    gd.user.set('xinMoMaxFloor', liLianMgr.getXinMo()?.maxFloor ?? 1);
    liLianMgr.fightTiaoZhan(isRe);
  }

  private unlessUnderWay(changeTeam: () => void): void {
    if (isUnderWay()) gui.tidTip('LYLLZYCHALLENGE_31');
    else changeTeam();
  }

  private pickCards(): void {
    gui.openLayer('lyCardSelectSpend2', {
      opener: this,
      list: cardMgr.getCardUids(),
      hasSelectList: formationMgr.get(formationType).map(({ uniqueId }) => uniqueId),
      conditionNum: FormationLength,
      tTile: gutil_char('LYLLZYCHALLENGE_8'),
      strict: true,
    });
  }

  private requestRanking(): void {
    sjRankingMgr.getRankingData([ERankingType.XIN_MO], 0, LEADERS.length - 1);
  }

  private onRanking({ body, data }: RankReply): void {
    // Replies for other rankings, or for pages that start further down, would overwrite the
    // leaders and are ignored. A reply without data still redraws them as vacant.
    if (body.types?.[0] === ERankingType.XIN_MO && !body.start) this.showRanking(data.data?.[0]);
  }

  private showRanking({
    ranking = [],
    myRankData,
  }: Partial<NonNullable<RankReply['data']['data']>[number]> = {}): void {
    // Going through the fixed places and not the reply also clears old names: with one ranked
    // player, places 1 and 2 get the vacant texts.
    for (const place of LEADERS) {
      const { score, userInfo } = ranking[place] ?? {};
      const { round, bout } = xinMoFloors.nearest(score);
      fill(this, {
        [`name${place}`]: userInfo?.name ?? gutil_char('LYSJRANKINGMAIN_2'),
        [`num${place}`]: score ? sprintf_g('LYLLZYCHALLENGE_25', round, bout) : gutil_char('NULL'),
      });
    }
    // A missing or negative rank becomes 0, which the label below shows with its own text.
    const rank = (this.myRank = Math.max(0, myRankData?.rank ?? 0));
    const goods = gxls.getter.getXinMoRewardByRank(rank);
    fill(this, { rankL: rank ? sprintf_g('LYLLZYCHALLENGE_3', rank) : gutil_char('LYLLZYCHALLENGE_30') });
    // If the rank brings no goods, those of the last band are shown. toReversed makes a new array,
    // so the looked-up list keeps its order.
    part(this, 'rankRwdSv', GoodsRowView).show(
      (goods.length ? goods : goodsOf(rankBands().at(-1)?.reward)).toReversed(),
    );
  }
}
