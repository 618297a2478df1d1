import { convertNum, gd, getItemIconByID, getNumById, gui, gutil_char, gxls, sprintf_g, thisHour } from '@/game';
import { fill, type Node, part, showRows, TapPage } from '@/ui';
import { input } from '@/engine/input/input';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERankingType } from '@/core/constants/rankings';
import { getNowFormatDate } from '@/core/time/days';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { GoodsRowView } from '@/items/kit';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { levelNameOf } from '@/player/levelName';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { NOT_RANKED } from '@/social/ranking/rankData';
import { PfBaoXiangItem } from '@/ui/controls/chests/pfBaoXiangItem';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { LLArenaEvent } from '../arenaProto';
import { arenaChests } from '../arenaRules';
import { lLArenaMgr } from '../lLArenaMgr';
import { type Rival, RivalCardView } from './rivalCard';

const SHOP_LINK = 3026;
const SKIP_KEY = 'pfLLArenaNormalMain_toggle';
const PVP = EFormationType.PVP;

/** "2027.03.01" */
const dateOf = (ts = 0) => getNowFormatDate(ts).split(' ')[0]!.replaceAll('-', '.');

/** The opponents on the sand, the player's place, and the chests for the season's duels. */
export class PfLLArenaNormalMain extends TapPage {
  rivals!: Node;
  chests!: MilestoneBarView;

  private myScore = 0;
  private shownChest = 0;
  /** The beginning of the season from which the opponents are; 0 if there are none. */
  private rivalsTs = 0;

  override onInit(): void {
    this.on(FormationEvent.SET, this.showPower);
    // The second event follows a reconnection.
    this.on([LLArenaEvent.UPDATEDETA, LLArenaEvent.GETLLOPEN], this.onSeason);
    this.on(BagEvent.BAG_CHANGE, this.showTries);
    // A refused duel often means that the realm has offered other opponents since.
    this.on([FightEvent.FIGHT_CLOSE, FightEvent.PREPARE_ERROR], ({ type }) => {
      if (type === EFightType.LI_LIAN) this.reload();
    });
    fill(this, {
      btnOthers: () => void (!this.isWaiting && this.reload()),
      letters: () => this.buyLetters(),
      btnLetters: () => this.buyLetters(),
      btnShop: () => uiLink.open(SHOP_LINK),
      btnRank: () => gui.openLayer('lyDFDaDaoShu', { idx: 0, data: { type: ERankingType.LL } }),
      letterIcon: { frame: getItemIconByID(this.letter) },
    });
    const formationParm = { formationType: PVP, type: EFightType.LI_LIAN };
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm });
    this.selectDueChest();
    this.showPower();
    this.showSeason();
    this.showRivals([]);
    fill(this, { nobody: false });
    // The opponents stay, since the player may be about to choose one.
    this.followTime(thisHour, () => this.requestPlace());
    this.reload();
  }

  override onTap(): void {
    this.reload();
  }

  /** The item that pays for a duel. */
  private get letter(): number {
    return gxls.getter.getArenaConfig('liLianItemSpend')?.[0]?.[0] ?? 0;
  }

  private get season() {
    return lLArenaMgr.arenaLiLian ?? {};
  }

  /**
   * Whoever is here when a season begins sees its first opponents, also after a lost connection. The event also comes when
   * another player has duelled with this one, which moves both.
   */
  private onSeason(): void {
    this.showSeason();
    if (this.rivalsTs !== this.season.startTs && !this.isWaiting && lLArenaMgr.isOpenState()) this.reload();
    else this.requestPlace();
  }

  // --- The player

  /** Requests the player's place, and then opponents around it. */
  private reload(): void {
    this.requestPlace(() => this.requestRivals());
  }

  private requestPlace(then?: () => void): void {
    const type = lLArenaMgr.isCrossServer ? ERankingType.LL_KUA_FU : ERankingType.LL;
    this.waitFor(sjRankingMgr.getRankingData([type], 0, 0), ({ data }) => {
      const { rank = NOT_RANKED, score = 0 } = data.data?.[0]?.myRankData ?? {};
      this.myScore = score;
      fill(this, {
        rank: gutil_char('PFLLARENANORMALMAIN_3') + (rank > 0 ? rank : gutil_char('NULL')),
        score: gutil_char('PFLLARENANORMALMAIN_4') + convertNum(score),
      });
      then?.();
    });
  }

  private showPower(): void {
    fill(this, { power: `${gutil_char('PFLLARENANORMALMAIN_5')} ${convertNum(formationMgr.ce(PVP))}` });
  }

  private showSeason(): void {
    const { startTs, endTs } = this.season;
    fill(this, {
      season: sprintf_g('PFLLARENANORMALMAIN_20', `${dateOf(startTs)}-${dateOf(endTs)}`),
      mode: { tid: lLArenaMgr.isCrossServer ? 'PFLLARENANORMALMAIN_24' : 'PFLLARENANORMALMAIN_23' },
    });
    this.showChests();
    this.showTries();
  }

  private showTries(): void {
    const free = lLArenaMgr.freeDuels;
    fill(this, {
      tries: free
        ? sprintf_g('PFLLARENANORMALMAIN_6', free)
        : sprintf_g('PFLLARENANORMALMAIN_7', lLArenaMgr.lettersForSale),
      letterNum: convertNum(getNumById(this.letter)),
    });
  }

  // --- Chests

  /** The first chest that can be opened, else the next one to reach. */
  private selectDueChest(): void {
    const chests = arenaChests(this.season);
    const due = chests.findIndex(({ status }) => status === EReceiveStatus.FINISHED);
    const next = chests.findIndex(({ status }) => status === EReceiveStatus.UNFINISHED);
    this.shownChest = due >= 0 ? due : next >= 0 ? next : chests.length - 1;
  }

  private showChests(): void {
    const { totalFightNum = 0 } = this.season;
    const chests = arenaChests(this.season);
    const stops = chests.map((chest) => ({ ...chest, activity: chest.need }));
    this.chests.show(totalFightNum, stops, (cell, { need, status }, index) => {
      const end = index === stops.length - 1;
      const chest = part(cell, '.', PfBaoXiangItem);
      const cb = () => this.tapChest(index);
      chest.init({ value: `${Math.min(totalFightNum, need)}/${need}`, status, idx: index, end, cb });
      chest.selectSetter(index === this.shownChest, Number(end));
    });
    const shown = chests[this.shownChest];
    fill(this, { need: sprintf_g('PFLLARENANORMALMAIN_1', shown?.need ?? 0) });
    part(this, 'prize', GoodsRowView).show(shown?.reward ?? []);
  }

  private tapChest(index: number): void {
    if (arenaChests(this.season)[index]?.status !== EReceiveStatus.FINISHED) {
      this.shownChest = index;
      this.showChests();
    } else if (!this.isWaiting) {
      this.waitFor(lLArenaMgr.openLLBox({}), () => {
        this.selectDueChest();
        this.showSeason();
      });
    }
  }

  // --- Opponents

  private requestRivals(): void {
    if (!lLArenaMgr.isOpenState()) return this.showRivals([]);
    this.waitFor(
      lLArenaMgr.getllpklist(),
      ({ data }) => this.showRivals((data.list ?? []).filter(({ formation }) => formation?.length)),
      (rc) => void (rc && this.showRivals([])),
    );
  }

  private showRivals(list: readonly Rival[]): void {
    // A double click passes over nobody unseen.
    input.cover();
    const own = { score: this.myScore, power: formationMgr.ce(PVP) };
    showRows(this.rivals, list, (card, rival, index) => {
      const spare = this.rivals.width - 4 * card.width;
      const [margin, gap] = spare > 30 ? [spare / 3, spare / 9] : [spare / 2, 0];
      card.x = margin + (index + 0.5) * card.width + index * gap - this.rivals.width / 2;
      part(card, '.', RivalCardView).show(rival, own, () => this.challenge(rival));
    });
    this.rivalsTs = list.length ? (this.season.startTs ?? 0) : 0;
    fill(this, {
      nobody: !list.length,
      'nobody/lb_tip': { tid: lLArenaMgr.isOpenState() ? 'PFLLARENANORMALMAIN_27' : 'PFLLARENAMAIN_0' },
    });
  }

  private challenge(rival: Rival): void {
    if (this.isWaiting) return;
    const { userInfo: { lv } = {}, ce = 0 } = rival;
    if (lLArenaMgr.freeDuels || getNumById(this.letter)) {
      if (ce <= formationMgr.ce(PVP)) return this.duel(rival);
      const warning = sprintf_g('PFLLARENANORMALMAIN_11', levelNameOf(lv), convertNum(ce));
      return gui.confirm(warning, () => this.duel(rival));
    }
    if (!lLArenaMgr.lettersForSale) return gotoItemSource({ id: this.letter });
    gui.tidTip('sameless_7', getItemNameByID(this.letter));
    this.buyLetters();
  }

  private duel(rival: Rival): void {
    fightMgr.fight(EFightType.LI_LIAN, {
      skipFight: gd.user.get(SKIP_KEY, false),
      _$playerInfo: rival,
      ext: JSON.stringify({ uid: rival.userInfo?.uid }),
    });
  }

  private buyLetters(): void {
    if (this.isWaiting) return;
    if (!lLArenaMgr.lettersForSale) return gui.tidTip('PFLLARENANORMALMAIN_10');
    gui.openLayer('lyShangHuiSelect', {
      type: ELySHOpenParmType.ARENA_LI_LIAN,
      cb: (num) => this.waitFor(lLArenaMgr.buyLLItem(num), () => gui.tidTip('sameless_98')),
    });
  }
}
