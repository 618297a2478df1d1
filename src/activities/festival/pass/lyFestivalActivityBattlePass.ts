/*
 * Shows the festival's pass, with a lantern per tier and the list of tiers below. refresh gathers
 * the pass id, the player's token and the current day anew, and gives them to the lanterns and to
 * DayPassView. Claims go through the shared pass object and purchases through the recharge
 * manager. The screen redraws on the activity's change event, not on their replies.
 */
import { EXlsName, gd, gxls } from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { ERechargeType } from '@/core/constants/recharge';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { DayPassView } from '../../kit/dayPass';
import { activityDay, tiersOfDayPass } from '../../kit/dayPassRules';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { contentsOf } from '../../template/templateRules';
import type { TemplatePass } from '../../template/templateTypes';
import { FestivalActivityBattlePass } from './festivalActivityBattlePass';
import { festivalInfo, festivalPart } from '../festivalRecord';
import { EPassTrack, FestivalSub } from '../festivalTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityBattlePass: void;
  }
}

/** The lantern pass. One more lantern burns on each day of the festival. */
export class LyFestivalActivityBattlePass extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    this.on([TemplateActivityEvent.CHANGE_INFO, TimeTriggerEvent.H_24], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { startTs = 0 } = festivalInfo();
    const row = festivalPart(FestivalSub.PASS);
    // A festival without a pass part leaves the screen as it is.
    if (!row) return;
    // preCondition carries the id that links the part to the token and to the BATTLE_PASS row.
    const { preCondition: passId = 0 } = row;
    const pass = FestivalActivityBattlePass.instance;
    // A player without a token is treated as one who has not paid.
    const token: TemplatePass = pass.getBattlePassDataById(passId) ?? {};
    const rechargeId = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId)?.pay ?? 0;
    const tiers = tiersOfDayPass(contentsOf(row));
    const day = activityDay(startTs, gd.sysTs);
    // On day 2 the lanterns with para 1 and 2 burn, and the rest take the "-off" picture.
    showRows(part(this, 'days'), tiers, (lantern, { para }) =>
      fill(lantern, { picture: { frame: `festival:pass${para <= day ? '' : '-off'}` }, day: para }),
    );
    part(this, 'dayPass', DayPassView).show({
      tiers,
      token,
      startTs,
      pay: rechargeId,
      // The token decides the track: a paying player claims with PAID, others with FREE.
      claim: ({ id }) => pass.getBattlePassReward(passId, id, token.isPay ? EPassTrack.PAID : EPassTrack.FREE),
      buy: () =>
        chongZhiMgr.openNewBattlePassBuy({ rechargeId, rechargeType: ERechargeType.DXJRHD_LONGFU_PASS, passId }),
    });
  }
}
