import { convertSecondToTime, EXlsName, gd, gui, gutil_char, gxls, sprintf_g, thisHour } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { FigureView } from '@/cards/kit';
import { SkillRowView } from '@/cards/skills/skillRow';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { ERankingType } from '@/core/constants/rankings';
import { spaced } from '@/core/text/punctuation';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import { PfChengHaoItem, PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { uiLink } from '@/shell/links/uiLink';
import { attrLook } from '@/ui/kit/rows/attrRow';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { LLArenaEvent } from '../arenaProto';
import type { SeatRow } from '../arenaRows';
import { ArenaDot, lLArenaMgr, lostSeats } from '../lLArenaMgr';
import { guardianOf } from './lyMeiShanOfBattle';
import { guardianTeam } from './seatRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `pos` is the number of the seat. */
    lyAltarOfChallenge: { pos: number };
  }
}

/** One seat: its guardian, its holder, and the challenge. */
export class LyAltarOfChallenge extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  private row!: SeatRow;
  private readonly steps = gxls.getter.getArenaConfig('meiShanAdd') ?? [];
  private chosen = 0;

  override init({ pos }: { pos: number }): void {
    this.row = gxls.getter.getByIdAndName(EXlsName.MEI_SHAN_BASE, pos)!;
    this.on(LLArenaEvent.GETMEISHAN, this.showHolder);
    this.on(FightEvent.FIGHT_CLOSE, ({ type }) => {
      if (type !== EFightType.MEI_SHAN) return;
      lLArenaMgr.getMeiShan();
      additionalMgr.checkHasNewChengHao();
    });
    // Somebody may have taken the seat since the list was read, which changes its guardian.
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => void (type === EFightType.MEI_SHAN && lLArenaMgr.getMeiShan()));
    // With a new season the seats return to their guardians. The second event follows a reconnection.
    this.on([LLArenaEvent.UPDATEDETA, LLArenaEvent.GETLLOPEN], (season) => void (season && lLArenaMgr.getMeiShan()));
    this.on(SJRankingEvent.GET_RANKING, ({ body }) => {
      if (body.types?.[0] === ERankingType.LL) lLArenaMgr.getMeiShan();
    });
    fill(this, {
      btnRecord: { click: () => this.openRecords(), dot: lostSeats().includes(pos) },
      btnChallenge: () => this.challenge(),
      btnGo: () => uiLink.open('lyLLArenaNormalMain'),
    });
    const formationType = gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, EFightType.MEI_SHAN)?.formation;
    part(this, 'pfBtnFormation', PfBtnFormation).init({
      formationParm: { formationType: formationType ?? EFormationType.DEFAULT, type: EFightType.MEI_SHAN },
    });
    this.showGuardian();
    this.showSteps();
    this.showHolder();
    // The player's rank may have changed since the overview asked.
    lLArenaMgr.getMeiShan();
    this.followTime(thisHour, () => void lLArenaMgr.getMeiShan());
  }

  private get seat() {
    return lLArenaMgr.meiShanList?.find(({ id }) => id === this.row.id);
  }

  private showGuardian(): void {
    const { monster, name } = this.row;
    const card = guardianOf(this.row);
    const [, lv, star] = gxls.getter.getMonsterTeamById(monster);
    part(this, 'boss', FigureView).show(card);
    part(this, 'skillParent', SkillRowView).show({ id: card, lv, star }, ESkillDetailType.CARD_NOW);
    part(this, 'pfChengHaoItem', PfChengHaoItem).reset(name);
    const bonus = (gxls.getter.getByIdAndName(EXlsName.ACTOR_TITLE, name)?.attr ?? []) as [number, number][];
    const pieces = bonus.map(
      ([id, value]) => `${spaced(attrLook(id).name, `<color=#63e172>+${value / 100}%</color>`)} `,
    );
    fill(this, { bonus: sprintf_g('LYALTAROFCHALLENGE_6', pieces.join('')) });
  }

  private showHolder(): void {
    if (!lLArenaMgr.meiShanList) return;
    const { condition } = this.row;
    const { lv = 0, userInfo: holder } = this.seat ?? {};
    const rank = lLArenaMgr.meiShanRank;
    fill(this, {
      seatLv: sprintf_g('LYALTAROFCHALLENGE_0', lv),
      holderName: holder?.name ?? gutil_char('LYSJRANKINGMAIN_2'),
      holderLv: levelNameOf(holder?.lv),
      rankLine:
        rank < 0 ? sprintf_g('LYALTAROFCHALLENGE_7', condition) : sprintf_g('LYALTAROFCHALLENGE_2', condition, rank),
    });
    const cb = () => holder?.uid && userMgr.requestOtherUser(holder.uid, EFormationType.PVP);
    part(this, 'pfHeadInfo', PfHeadInfo).init({ ...holder, cb });
  }

  private showSteps(): void {
    part(this, 'steps').children.forEach((option, index) => {
      const step = this.steps[index];
      const choose = () => {
        this.chosen = index;
        this.showSteps();
      };
      fill(option, {
        '.': { show: step !== undefined, click: choose },
        mark: index === this.chosen,
        txt: {
          text: sprintf_g('LYALTAROFCHALLENGE_1', step ?? 0),
          color: index === this.chosen ? '#2c2111' : '#e9e2cd',
        },
      });
    });
  }

  private openRecords(): void {
    if (lostSeats().includes(this.row.id)) {
      const others = lostSeats().filter((id) => id !== this.row.id);
      const [isRobbed = 0] = others;
      gd.user.set(LOCALSTORAGE_KEYS.MEI_SHAN_LOST, others);
      gd.user.set(LOCALSTORAGE_KEYS.MEI_SHAN_DOUFA, isRobbed);
      this.emit(LLArenaEvent.GETMEISHANNOTICE, { isRobbed });
      redPointMgr.refresh(ArenaDot.SEATS);
      fill(this, { btnRecord: { dot: false } });
    }
    gui.openLayer('lyChallengeRecord', { idx: this.row.id });
  }

  private challenge(): void {
    const { id, condition } = this.row;
    const { lv = 0, userInfo: holder } = this.seat ?? {};
    const rank = lLArenaMgr.meiShanRank;
    const rest = lLArenaMgr.meiShanCDTime - gd.sysTs;
    if (rank < 0 || rank > condition) return gui.tidTip('LYJYMZCHALLENGE_2', condition);
    if (holder?.uid === userMgr.uid) return gui.tidTip('LYALTAROFCHALLENGE_3');
    if (rest > 0) return gui.tidTip('LYALTAROFCHALLENGE_5', convertSecondToTime(rest / 1000));
    const num = this.steps[this.chosen]!;
    const monsterTeam = guardianTeam(this.row, lv, num);
    fightMgr.fight(EFightType.MEI_SHAN, { id, monsterTeam, ext: JSON.stringify({ num }) });
  }
}
