import { getItemIconByID, gui, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfHeadInfo } from '@/player/head';
import { xdzdMgr } from '../xdzdMgr';
import type { XdzdBet } from '../xdzdProto';
import { XdzdUtils } from '../xdzdUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXDZDGuessRecord: void;
  }
}

/** The matches that the player has bet on. The winner of each stands on the left, with what the bet has won. */
export class LyXDZDGuessRecord extends UIBase {
  content!: Node;
  list!: ETileListView<XdzdBet>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'PFXDZDGUESS_14', rows: this.list });
    this.waitFor(xdzdMgr.getBetRecords(), ({ data }) => this.list.setRows(data.records ?? [], this.drawBet));
  }

  private drawBet(cell: TileNode, { match = {}, amount = 0, round = 1 }: XdzdBet): void {
    const { id: fightId, winUid, matchA, matchB } = match;
    const sides = matchB?.userInfo?.uid === winUid ? [matchB, matchA] : [matchA, matchB];
    sides.forEach((side, index) => {
      const userInfo = side?.userInfo ?? {};
      const view = part(cell, index ? 'right' : 'left');
      part(view, 'pfHeadInfo', PfHeadInfo).init(userInfo);
      fill(view, { name: userInfo.name ?? '', result: !!winUid && userInfo.uid === winUid });
      fill(view, { icon: { frame: getItemIconByID(XdzdUtils.getGuessSpend()) }, num: `+${amount}` });
    });
    fill(cell, {
      round: sprintf_g('PFXDZDGUESS_13', round),
      btnReplay: {
        show: !!fightId,
        click: () => {
          const { XDZD: fightType } = EFightType;
          if (fightId) gui.openLayer('lyFightDetail', { fightId, fightType, subFightType: EFightSubType.XDZD });
        },
      },
    });
  }
}
