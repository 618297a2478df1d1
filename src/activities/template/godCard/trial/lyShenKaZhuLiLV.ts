import { EMgr, gmgr, sprintf_g } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { ETemplateActivityId } from '@/core/constants/activities';
import { assembleStr, assistanceRow } from './assistTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The id of the activity. */
    lyShenKaZhuLiLV: number | void;
  }
}

/** The aid that the trial gives now, and that of the next level. */
export class LyShenKaZhuLiLV extends UIBase {
  content!: Node;

  override init(activityId: number | void = ETemplateActivityId.SHEN_KA): void {
    const dialog = createDialog({ content: this.content, host: this, tid: 'LYSHENKAZHULILV_TITLE' });
    const id = activityId || ETemplateActivityId.SHEN_KA;
    const level = gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityInfoByActivityId(id).trial?.buffLv;
    if (level === undefined) return;
    dialog.setTitle(sprintf_g('LYSHENKAZHULILV_3', level));
    fill(this, {
      desc1: assembleStr(assistanceRow(id, level)),
      desc2: assembleStr(assistanceRow(id, level + 1)),
    });
  }
}
