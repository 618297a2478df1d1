import { EStatusCode, EXlsName, getTxt, gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, Skeleton, type TileNode, UIBase } from '@/ui';
import { ink } from '@/ui/kit';
import { DEFAULT_CLOTHES, getSpineUrl } from '@/config/lookups/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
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

/** What stands on a region's island: the ground, a building and its size. More regions start over. */
const lands: [island: string, building: string, width: number, height: number][] = [
  ['world1', 'temple', 132, 114],
  ['world3', 'tower', 76, 120],
  ['world2', 'city', 158, 118],
  ['world0', 'gate', 132, 109],
  ['world1', 'cave', 126, 100],
  ['world3', 'shrine', 116, 105],
  ['world2', 'spring', 118, 87],
];
const HOME = ['world1', 'village', 138, 95] as const;
const LANDING = ['world0', 'array', 126, 89] as const;

/** The text key and colour of each server status. */
const tags: Record<EGameServerStatus, [tid: string, color: string]> = {
  [EGameServerStatus.HOT]: ['LYSELECTSERVER_1', '#f0926c'],
  [EGameServerStatus.NEW]: ['LYSELECTSERVER_2', ink.good],
  [EGameServerStatus.MAINTAIN]: ['LYSELECTSERVER_3', ink.faint],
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
      this.drawRegion,
    );
  }

  private landOf(group: number): readonly [island: string, building: string, width: number, height: number] {
    if (group === MY_SERVERS) return HOME;
    if (group === RECOMMENDED) return LANDING;
    const index = accountMgr.servers.groups.findIndex(({ id }) => id === group);
    return lands[Math.max(0, index) % lands.length]!;
  }

  private readonly drawRegion = (cell: TileNode, isChosen: boolean, { id }: ServerGroup): void => {
    const [island, building, width, height] = this.landOf(id);
    fill(cell, {
      light: isChosen,
      island: { frame: `worldIslands:${island}` },
      building: { frame: `worldBuildings:${building}` },
      txt: { color: isChosen ? ink.gold : ink.text },
    });
    part(cell, 'land').opacity = isChosen ? 255 : 170;
    assign(part(cell, 'building'), { width, height });
  };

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
      island: { frame: `worldIslands:${this.landOf(server.groupid)[0]}` },
    });
    gui.onclick(row, () => this.choose(server));
  };

  private drawCommon(row: TileNode, { sid, name, status }: GameServer): void {
    const character = accountMgr.servers.history.find((played) => played.sid === sid);
    const [tid, color] = tags[status] ?? tags[EGameServerStatus.HOT];
    fill(row, {
      tag: { color },
      status: { tid, color },
      tuiJian: accountMgr.servers.isRecommond(sid),
      serverId: `${sid}${gutil_char('LYSELECTSERVER_4')}`,
      serverName: name,
      figure: !!character,
    });
    if (!character) return;
    const { clothes = DEFAULT_CLOTHES, gender = EGender.MALE } = character;
    part(row, 'figure', Skeleton).path = getSpineUrl(ECardSpineUrl.BIG, clothes, gender);
  }

  private choose({ sid }: GameServer): void {
    this.emit(AccountEvent.SELECT_SERVER, sid);
    gui.closeLayer(this);
  }
}
