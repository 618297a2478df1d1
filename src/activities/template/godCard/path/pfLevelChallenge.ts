import { EXlsName, gd, getTxt, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, showRows, TapPage } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFormationType } from '@/cards/formation/formationTypes';
import { numToChn } from '@/core/text/chineseNumber';
import { PfBaoXiangItemNew } from '@/ui/controls/chests/pfBaoXiangItemNew';
import { ShenKaActivityEvent, TemplateActivityEvent } from '../../templateEvents';
import { godCardInfo, godCardPart, preSetChaterInitFormations, returnLentCards } from '../godCardMgr';
import {
  boxesOf,
  boxStatus,
  isChapterOpen,
  levelsOf,
  levelStatus,
  nextLevelOf,
  openDayOfChapter,
} from '../godCardRules';
import type { ShenKaChapterRow } from '../godCardRows';
import { PfChapterItem } from './chapterItem';
import { boxProgress, chapterProgress } from './pathBars';
import { shareRecord } from './shareRecord';

const { SHEN_KA_CHAPTER } = EFightType;
const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const BOWLS = { [UNFINISHED]: 'cold', [FINISHED]: 'low', [RECEIVED]: 'high' } as Record<EReceiveStatus, string>;

/** The dragon's picture: his height, and how far from his middle the bends lie. */
const DRAGON = 800;
const BEND = 115;

/** The path up the sleeping dragon: five chapters of three fights, with a box for each. The light climbs with the player. */
export class PfLevelChallenge extends TapPage {
  stage!: Node;
  /** Shows as much of the glowing dragon as the player has climbed. */
  lit!: Node;
  chapters!: Node;
  boxes!: Node;
  boxBar!: Node;
  levels!: Node;

  /** The chapter whose fights the panel shows. */
  private _chapter = -1;

  override init(): void {
    this.autoDestroy({ destroy: returnLentCards });
    fill(this, { btnRecord: () => this.openRecords() });
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE_INFO], this.refresh);
    this.on(ShenKaActivityEvent.RECEIVE_CHAPTER_BOX, this.refresh);
    this.on(FightEvent.FIGHT_RESULT, ({ type }) => type === SHEN_KA_CHAPTER && this.refresh());
    this.node.on('size-changed', this.refresh, this);
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private get path() {
    return godCardInfo().chapter;
  }

  private refresh(): void {
    const { activityId } = godCardInfo();
    if (!activityId) return;
    this.stage.scale = Math.min(1.12, this.stage.parent!.height / DRAGON);
    this.updateLevels();
    this.updateBoxes();
    this.updateChapters();
    this.updateBars();
  }

  // --- The dragon

  private updateBars(): void {
    const all = levelsOf();
    const { id = 0 } = this.path ?? {};
    const won = all.filter((row) => row.id <= id).length;
    const isDone = won === all.length;
    const climb = this.chapters.height;
    this.lit.height = isDone ? DRAGON : Math.max(0, this.chapters.y + climb * chapterProgress(won));
    this.boxBar.height = Math.max(0, climb * boxProgress(won) - this.boxBar.y);
    fill(this, { eye: isDone });
  }

  /** Spreads cells evenly over their parent's height, the last one at its top. */
  private heightOf(parent: Node, index: number): number {
    return (parent.height * (index + 1)) / boxesOf().length;
  }

  private updateBoxes(): void {
    showRows(this.boxes, boxesOf(), (cell, { id, chapter }, index) => {
      cell.y = this.heightOf(this.boxes, index);
      part(cell, '.', PfBaoXiangItemNew).init({
        idx: index + 1,
        status: boxStatus(id, this.path),
        isStop: true,
        dark: false,
        value: sprintf_g('PFLEVELCHALLENGE_0', numToChn(chapter)),
        cb: () => this.openBoxes(),
      });
    });
  }

  private openBoxes(): void {
    gui.openLayer('lyActivityRewardTask', { chapterItems: boxesOf(), activityId: godCardInfo().activityId });
  }

  private updateChapters(): void {
    const { startTs = 0 } = godCardInfo();
    const theme = godCardPart('pfLevelChallenge')?.bg || undefined;
    showRows(this.chapters, boxesOf(), (cell, { id, chapter }, index) => {
      const isOpen = isChapterOpen(chapter, startTs, gd.sysTs);
      const isCleared = levelStatus(id, this.path) === RECEIVED;
      cell.setPosition(index % 2 ? -BEND : BEND, this.heightOf(this.chapters, index));
      part(cell, '.', PfChapterItem).setValue({ theme, level: numToChn(chapter) });
      fill(cell, {
        '.': () => this.onChapter(chapter),
        bg: { frame: `godCard:lamp-${isCleared ? 'on' : isOpen ? 'off' : 'shut'}` },
        lock: !isOpen,
        level: { color: isOpen ? '#ffffff' : '#ffffff99' },
        spine: chapter === this._chapter,
      });
      if (chapter === this._chapter) part(this, 'tips').setPosition(cell.x - 78, this.chapters.y + cell.y);
    });
  }

  private onChapter(chapter: number): void {
    const { startTs = 0 } = godCardInfo();
    const next = nextLevelOf(this.path);
    if (!isChapterOpen(chapter, startTs, gd.sysTs))
      gui.showTips(sprintf_g('PFLEVELCHALLENGE_2', sprintf_g('sameless_130', openDayOfChapter(chapter))));
    else if (!next || next.chapter > chapter) gui.tidTip('PFLEVELCHALLENGE_4');
    else if (next.chapter < chapter) gui.tidTip('PFLEVELCHALLENGE_3');
    else this.challenge(next);
  }

  // --- The fights of the current chapter

  private updateLevels(): void {
    const all = levelsOf();
    const next = nextLevelOf(this.path);
    const row = next ?? all.at(-1);
    if (!row) return;
    const isOpen = isChapterOpen(row.chapter, godCardInfo().startTs ?? 0, gd.sysTs);
    this._chapter = isOpen ? row.chapter : Math.max(1, row.chapter - 1);
    const shown = all.filter(({ chapter }) => chapter === this._chapter);
    const law = isOpen && next ? gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, next.law) : undefined;
    fill(this, {
      chapterTitle: sprintf_g('PFLEVELCHALLENGE_0', numToChn(this._chapter)),
      law: !!law,
      btnFight: { show: !!law, click: () => next && this.challenge(next) },
      done: { show: !law, tid: next ? 'PFLEVELCHALLENGE_REST' : 'PFLEVELCHALLENGE_DONE' },
    });
    if (law)
      fill(this, {
        lawIcon: { frame: `skill:${law.icon}` },
        lawName: `${gutil_char('PFLEVELCHALLENGE_LAW')} · ${law.name}`,
        lawText: law._desc ?? '',
      });
    showRows(this.levels, shown, (cell, level, index) => {
      const status = levelStatus(level.id, this.path);
      cell.x = (index - 1) * 100;
      fill(cell, {
        '.': () => this.onLevel(level, status),
        bg: { frame: `godCard:bowl-${BOWLS[status]}` },
        level: { text: index + 1, color: status === FINISHED ? '#ffd27a' : '#ffffff' },
        finish: status === RECEIVED,
      });
    });
  }

  private onLevel(level: ShenKaChapterRow, status: EReceiveStatus): void {
    if (status === RECEIVED) gui.tidTip('PFLEVELCHALLENGE_4');
    else if (status === UNFINISHED) gui.tidTip('PFLEVELCHALLENGE_3');
    else this.challenge(level);
  }

  /** Shows the enemy, then the lent cards, and fights. */
  private challenge({ id, chapter, level, levelReward, monsterTeam, law }: ShenKaChapterRow): void {
    preSetChaterInitFormations();
    gui.openLayer('lyMonsterInfo', {
      title: sprintf_g('PFLEVELCHALLENGE_5', numToChn(chapter), String(level)),
      monsterTeam,
      rwd: goodsOf(levelReward),
      fightType: SHEN_KA_CHAPTER,
      qx: { difficulty: getTxt(EXlsName.TXT_SKILL, law, '_desc') },
      cb: () =>
        gui.openLayer('lyFormationMain', {
          type: SHEN_KA_CHAPTER,
          formationType: EFormationType.SHEN_KA_CHAPTER,
          toFightParm: { id, monsterTeam },
        }),
    });
  }

  private openRecords(): void {
    const { activityId } = godCardInfo();
    gui.openLayer('lyShenKaChallengeRecord', { activityId, sendCB: (record) => shareRecord(activityId, record) });
  }
}
