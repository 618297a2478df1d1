import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { EGender } from '@/core/constants/gameCodes';
import type { ListedCharacter, ListedGroup, ListedServer } from './accountReply';

export enum EGameServerStatus {
  MAINTAIN = 1,
  NEW = 2,
  HOT = 3,
}

export interface GameServer extends ListedServer {
  name: string;
  groupid: number;
}
export interface ServerGroup {
  id: number;
  name: string;
}
/** A server on which the player has a character. */
export interface PlayedServer extends GameServer {
  username: string;
  lv: number;
  icon: number;
  gender?: EGender;
  clothes?: number;
}

/** The selectable game servers, in the account service's order. Their names come from the tables. */
export class ServerData {
  private _servers: GameServer[] = [];
  private _recommondServers: GameServer[] = [];
  private _serverGroups: ServerGroup[] = [];
  private _recommond: readonly number[] = [];
  private _history: PlayedServer[] = [];

  /** Ids of the recommended servers. Set them before calling `setInfo`. */
  set recommond(ids: readonly number[] | null | undefined) {
    this._recommond = ids ?? [];
  }

  setInfo(groups?: readonly (ListedGroup | null)[] | null, characters?: readonly ListedCharacter[] | null): void {
    const names = gxls.getter.getConfigByName(EXlsName.SERVER_NAME) ?? {};
    const rows = Object.values(names);
    const filled = (groups ?? []).filter((group): group is ListedGroup => !!group?.servers?.length);
    this._serverGroups = filled.map(({ id }) => ({ id, name: rows.find((row) => row.group === id)?.groupName ?? '' }));
    this._servers = filled.flatMap(({ id, servers }) =>
      servers!
        .filter((server): server is ListedServer => !!server)
        .map((server) => ({ ...server, name: names[server.sid]?.serverName ?? '', groupid: id })),
    );
    this._recommondServers = this._servers.filter(({ sid }) => this.isRecommond(sid));
    this._history = (characters ?? []).flatMap(({ sid, name, lv, icon, gender, clothes }) => {
      const server = this.get(sid);
      return server ? { ...server, username: name, lv, icon, gender, clothes } : [];
    });
  }

  get(sid: number): GameServer | undefined {
    return this._servers.find((server) => server.sid === sid);
  }
  isRecommond(sid: number): boolean {
    return this._recommond.includes(sid);
  }
  /**
   * The default server for a new player: the first recommended one, or else the first. Full servers are a last resort.
   */
  get suggestion(): GameServer | undefined {
    const recommended = this._recommond.flatMap((sid) => this.get(sid) ?? []);
    const inOrder = [...recommended, ...this._servers];
    return inOrder.find(({ registrable }) => registrable) ?? inOrder[0];
  }

  get recommondServers(): readonly GameServer[] {
    return this._recommondServers;
  }
  get groups(): readonly ServerGroup[] {
    return this._serverGroups;
  }
  /** The player's characters. */
  get history(): readonly PlayedServer[] {
    return this._history;
  }
  get list(): GameServer[] {
    return this._servers;
  }
  groupServers(group: number): GameServer[] {
    return this._servers.filter(({ groupid }) => groupid === group);
  }
}
