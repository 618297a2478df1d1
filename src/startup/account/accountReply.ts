import type { SocketSettings } from '@/net/netManager';
import type { EGender } from '@/core/constants/gameCodes';
import type { EGameServerStatus } from './serverData';

/** A game server as the account service lists it. */
export interface ListedServer {
  sid: number;
  /** Whether the server accepts new characters. */
  registrable: boolean;
  status: EGameServerStatus;
  openTs: number;
}
export interface ListedGroup {
  id: number;
  servers?: (ListedServer | null)[] | null;
}

/** One of the player's characters. */
export interface ListedCharacter {
  sid: number;
  name: string;
  lv: number;
  icon: number;
  gender?: EGender;
  clothes?: number;
}

/** The answer to an account login. */
export interface AccountReply {
  /** A non-zero code is a refusal. The reason is `desc`, or else the code's own text. */
  code?: number;
  desc?: string;
  token?: string;
  accountInfo?: { account?: string; userId?: string };
  /** The gateway; further members are options of the socket. */
  serverInfo?: SocketSettings & { host?: string; port?: string | number };
  recommended?: number[];
  groupServers?: (ListedGroup | null)[];
  users?: ListedCharacter[];
}
