/*
 * Shows the day's reward and the artifact it belongs to, and sends the request that signs for the
 * day. The tap does not redraw anything itself: the activity's record changes, CHANGE_INFO
 * follows, and refresh derives the whole page from that record.
 */
import { convertSecondToTime, gnet, type Goods, gutil_char } from '@/game';
import { type CountdownView, fill, part, Sprite, TapPage } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { artifactRow } from '@/growth/shenQi/shenQiRules';
import { colorOf, nameWithLevel, pictureOf } from '@/growth/treasures/treasureLooks';
import { composedOf } from '@/growth/treasures/treasureRules';
import type { GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { ShenQiActivityProto } from '../templateProto';
import { partRow } from '../templateRules';

/**
 * Tints for the artifact's picture, before and after the day's signing.
 */
const [DARK, BRIGHT] = ['#666666', '#ffffff'];

/** Feeding the fire once a day brings a piece of one artifact, which is whole after seven days. */
export class PfActivityArtifactSign extends TapPage {
  goods!: GoodsRowView;
  timeL!: CountdownView;
  picture!: Sprite;

  override init(): void {
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    redPointMgr.setRedPointNode('lyActivityArtifact_pfActivityArtifactSign', part(this, 'btnSign'));
    fill(this, {
      // A tap while an earlier request is still waiting is dropped, so hasty taps sign once.
      btnSign: () => this.isWaiting || this.waitFor(gnet.request(ShenQiActivityProto.SIGN, {})),
    });
    this.refresh();
  }

  private refresh(): void {
    const { subId } = tempActivityMgr.getActivityIdsByName(ETemplateActivity.SHEN_QI, 'pfActivityArtifactSign');
    const { isSign = false, refreshTs = 0 } = tempActivityMgr.getInfoByType(ETemplateActivity.SHEN_QI).sign ?? {};
    const reward = (partRow(subId)?.items ?? []) as Goods[];
    // The first reward's item id leads to the artifact composed of it. With no reward the id is 0,
    // and a missing row leaves the picture and the name empty.
    const artifact = artifactRow(composedOf(reward[0]?.[0] ?? 0));
    this.goods.show(reward, { received: isSign });
    this.picture.frame = artifact ? pictureOf(artifact) : null;
    this.picture.color = isSign ? BRIGHT : DARK;
    fill(this, {
      tName: artifact ? { text: nameWithLevel(artifact), color: colorOf(artifact) } : '',
      btnSign: !isSign,
      timeL: isSign,
      fire: isSign,
    });
    // Without a sign record refreshTs is 0, but the countdown is then hidden because isSign is
    // false.
    this.timeL.until(refreshTs, {
      template: gutil_char('ACTIVITYARTIFATC_12'),
      format: convertSecondToTime,
      ended: gutil_char('LYJZFYMAIN_23'),
    });
  }
}
