import { convertSecondToTime, gui, gutil_char, sprintf_g, thisHour } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { PlayerLineView } from '@/player/head';
import { AccountEvent } from '@/startup/account/accountEvents';
import { dtMgr } from '../dongTianMgr';
import type { Neighbour } from '../veinStore';
import { DongTianEvent } from '../veinTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTSearch: void;
  }
}

const [FRIENDS, ENEMIES] = [0, 1];

/** Other mountains that the player can visit. */
export class LyDTSearch extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Neighbour>;
  private tab = FRIENDS;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYDTSEARCH_0' });
    this.on(DongTianEvent.REFRESH_DT_SEARCH, () => this.refresh());
    this.tabs.setTabs(gutil_char<string[]>('LYDTSEARCH_1'), (index) => {
      this.tab = index;
      this.refresh(false);
    });
    fill(this, { btnOthers: () => this.searchOthers() });
    this.schedule(this.showWait, 1);
    this.on(AccountEvent.LOGIN, () => dtMgr.getListsReq());
    this.followTime(thisHour, () => dtMgr.getListsReq());
    dtMgr.getListsReq();
  }

  private refresh(keepPos = true): void {
    const rows = this.tab === ENEMIES ? dtMgr.enemyList : dtMgr.friendList;
    this.list.setRows(rows, this.drawNeighbour, { keepPos });
    fill(this, { lb_tip: gutil_char(this.tab === ENEMIES ? 'LYDTSEARCH_6' : 'LYDTSEARCH_5') });
    this.showWait();
  }

  private drawNeighbour(cell: TileNode, { userInfo = {}, free = 0, level = 0 }: Neighbour): void {
    part(cell, 'player', PlayerLineView).show(userInfo);
    fill(cell, {
      tree: { show: free > 0, frame: `veins:tree-${level || 1}` },
      trees: free ? sprintf_g('LYDTSEARCH_2', free, level) : gutil_char('LYDTSEARCH_3'),
      btnVisit: () => this.visit(userInfo.uid),
    });
  }

  private visit(uid = ''): void {
    gui.closeLayer(this);
    dtMgr.goToOther(uid);
  }

  private showWait(): void {
    const wait = dtMgr.searchWait;
    fill(this, {
      btnOthers: {
        show: this.tab === FRIENDS,
        grey: wait > 0,
        text: wait ? convertSecondToTime(wait) : gutil_char('LYDTSEARCH_4'),
      },
    });
  }

  private searchOthers(): void {
    if (dtMgr.searchWait) return;
    this.list.scroll_to_start();
    dtMgr.getListsReq(true);
  }
}
