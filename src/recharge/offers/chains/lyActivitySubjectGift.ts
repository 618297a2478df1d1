/*
 * Offers the current pack of each subject, one subject to a tab. `refresh` reads the subjects anew
 * and rebuilds the tabs, whose callback draws the chosen pack through `drawChainOffer`. It runs on
 * opening, after a change of the recharge record and on the daily time trigger, and it closes the
 * layer once no subject is left.
 */
import { EXlsName, gd, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETapButtonGroup, Label, part, UIBase } from '@/ui';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { assign } from '@/core/data/objects';
import { ChongZhiEvent } from '../../rechargeProto';
import { currentSubjects, SUBJECTS_SEEN } from '../offerButtons';
import type { SubjectRow } from '../offerRows';
import { drawChainOffer } from './chainOffer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySubjectGift: void;
  }
}

const LINK = 3127;
/** The outline of the rule line, by a subject's style. */
const OUTLINES = ['#8c3517', '#2d407f', '#992626', '#0C8D4C'];

/**
 * Types count from 1, so type 2 takes the second name. A type beyond the list gives an empty name.
 */
const nameOf = ({ activityType }: SubjectRow) => gutil_char<string[]>('SUBJECT_GIFT_KINDS')[activityType - 1] ?? '';

/** One tab for each subject that has a pack left. */
export class LyActivitySubjectGift extends UIBase {
  tabs!: ETapButtonGroup;

  /**
   * An id and not a tab index, because subjects drop out: when the first one is sold out, the
   * third tab becomes the second, and the id still finds it.
   */
  private _subjectId = 0;

  override init(): void {
    // Stored before the red point is refreshed, so that a check which reads the flag sees the new
    // value.
    gd.user.set(SUBJECTS_SEEN, true);
    redPointMgr.refresh('lyDFMain_lyActivitySubjectGift');
    this.on([ChongZhiEvent.REFRESH_RECORDINFO, TimeTriggerEvent.H_24], this.refresh);
    this.refresh();
  }

  /** The selected subject stays while it has a pack; after that the first one shows. */
  private refresh(): void {
    const subjects = currentSubjects();
    // The close is scheduled because `init` also calls this method, at a time when the layer is
    // still being opened.
    if (!subjects.length) return this.scheduleOnce(() => gui.closeLayer(this));
    const selected = subjects.findIndex(({ id }) => id === this._subjectId);
    this.tabs.setTabs(subjects.map(nameOf), (index) => this.showSubject(subjects[index]!), selected);
  }

  private showSubject(subject: SubjectRow & { pack: number }): void {
    this._subjectId = subject.id;
    // Styles count from 1: style 3 takes the third colour, and one outside 1 to 4 falls back to
    // the first.
    const outlineColor = OUTLINES[subject.bg - 1] ?? OUTLINES[0]!;
    // Both values of the first pair are needed for a preview. If either is missing, no callback is
    // passed below and the draw hides the preview button.
    const [sFormation, eFormation] = subject.formations?.[0] ?? [];
    const preview = () => fightMgr.fight(EFightTypeExt.PREVIEW, { linkId: LINK, sFormation, eFormation });
    drawChainOffer(this, {
      id: subject.pack,
      txtDesc: gxls.getter.getByIdAndName(EXlsName.SUBJECT_SUB_ACTIVITY, subject.pack)?.txtDesc,
      headline: sprintf_g('SUBJECT_GIFT_TITLE', nameOf(subject)),
      onPreview: sFormation && eFormation ? preview : undefined,
    });
    assign(part(this, 'title2', Label), { outline: 2, outlineColor });
  }
}
