import { EStatusCode, EXlsName, getTxt, gui, gutil_char, gxls, headIconById } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { Atlas } from '@/core/constants/assetNames';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { showTitles } from '../titleList';
import { AccountEvent } from './accountEvents';
import { accountMgr } from './accountMgr';
import { EGameServerStatus, type GameServer, type PlayedServer, type ServerGroup } from './serverData';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySelectServer: void;
  }
}

/** Tabs before the groups of servers. */
const MY_SERVERS = -1;
const RECOMMENDED = -2;
/** The fallback portrait for a head id that isn't in the tables. */
const NO_HEAD = `${Atlas.USERICON}:tx_y03`;

/** The text key and colour of each server status. */
const tags: Record<EGameServerStatus, [tid: string, color: string]> = {
  [EGameServerStatus.HOT]: ['LYSELECTSERVER_1', '#c05a3a'],
  [EGameServerStatus.NEW]: ['LYSELECTSERVER_2', '#3f8a5c'],
  [EGameServerStatus.MAINTAIN]: ['LYSELECTSERVER_3', '#7d7768'],
};

/** The game servers by group, and those where the player has a character. */
export class LySelectServer extends UIBase {
  content!: Node;
  svTitle!: ETileListView<ServerGroup>;
  svList!: ETileListView<GameServer>;
  mySvList!: ETileListView<PlayedServer>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSELECTSERVER_0' });
    const tabs = [
      { id: MY_SERVERS, name: gutil_char('LYSELECTSERVER_5') },
      { id: RECOMMENDED, name: gutil_char('LYSELECTSERVER_6') },
      ...accountMgr.servers.groups,
    ];
    showTitles(
      this.svTitle,
      tabs,
      ({ name }) => name,
      ({ id }) => this.showTab(id),
    );
  }

  private showTab(id: number): void {
    const { servers } = accountMgr;
    const isMine = id === MY_SERVERS;
    this.mySvList.node.active = isMine;
    this.svList.node.active = !isMine;
    if (isMine) {
      this.mySvList.setRows(servers.history, this.drawMine);
      return;
    }
    const listed = id === RECOMMENDED ? servers.recommondServers : servers.groupServers(id);
    this.svList.setRows(listed, this.drawServer);
  }

  private readonly drawServer = (row: TileNode, server: GameServer): void => {
    this.drawCommon(row, server);
    gui.onclick(row, () => {
      const isFull = !server.registrable && !accountMgr.servers.history.some(({ sid }) => sid === server.sid);
      if (isFull) rcTips(EStatusCode.ZONE_IS_FULL, gutil_char('REGISTRABLE'));
      else this.choose(server);
    });
  };

  private readonly drawMine = (row: TileNode, server: PlayedServer): void => {
    this.drawCommon(row, server);
    fill(row, {
      userName: server.username,
      lv: getTxt(EXlsName.TXT_LEVEL, server.lv, 'name'),
      'head/headIcon': {
        frame: gxls.getter.getByIdAndName(EXlsName.HEAD_ICON, server.icon) ? headIconById(server.icon) : NO_HEAD,
      },
    });
    gui.onclick(row, () => this.choose(server));
  };

  private drawCommon(row: TileNode, { sid, name, status }: GameServer): void {
    const [tid, color] = tags[status] ?? tags[EGameServerStatus.HOT];
    fill(row, {
      tag: { color },
      status: { tid, color },
      tuiJian: accountMgr.servers.isRecommond(sid),
      serverId: `${sid}${gutil_char('LYSELECTSERVER_4')}`,
      serverName: name,
    });
  }

  private choose({ sid }: GameServer): void {
    this.emit(AccountEvent.SELECT_SERVER, sid);
    gui.closeLayer(this);
  }
}
