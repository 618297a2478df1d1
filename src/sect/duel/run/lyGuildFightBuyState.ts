import { EResourceId, getItemIconByID, getNumById, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { guildFightMgr } from '../guildFightMgr';
import { GuildFightEvent } from '../guildFightProto';
import { bonusText } from './lyGuildFightStateDetail';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightBuyState: void;
  }
}

/** Offers a buff for the run; the first one is free. */
export class LyGuildFightBuyState extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DUEL_BUFF' });
    this.on(GuildFightEvent.BUY_BUFF, (buff) => {
      gui.closeLayer(this);
      const [bonus = 0] = gxls.getter.getGuildBattleParam().battleAttrBonus[buff] ?? [];
      gui.openLayer('lyGuildFightBless', { tips: sprintf_g('DUEL_BLESSED', `+${bonus / 100}%`) });
    });
    fill(this, {
      total: sprintf_g('DUEL_BUFF_TOTAL', bonusText(activityNormal.battle)),
      btnTip: () => gui.openLayer('lyGuildFightStateDetail'),
    });
    gxls.getter.getGuildBattleParam().battleAttrBonus.forEach(([bonus, price], index) => {
      const row = `buff${index}`;
      fill(this, {
        [`${row}/bonus`]: sprintf_g('LYGUILDFIGHT_222', `+${bonus / 100}%`),
        [`${row}/free`]: { show: !price, text: gutil_char('DUEL_FREE') },
        [`${row}/icon`]: { show: !!price, frame: getItemIconByID(EResourceId.XIAN_YU) },
        [`${row}/price`]: { show: !!price, text: price },
        [`${row}/btnBuy`]: () => this.buy(index, price),
      });
    });
  }

  private buy(buff: number, price: number): void {
    if (getNumById(EResourceId.XIAN_YU) < price) gotoItemSource({ id: EResourceId.XIAN_YU });
    else if (!this.isWaiting) this.waitFor(guildFightMgr.sendBuyBuff(buff));
  }
}
