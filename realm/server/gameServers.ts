export interface GameServer {
  sid: number;
  status: number;
  /** Days that it had been open when the realm first ran. */
  daysOpen: number;
  registrable?: boolean;
}

export const RICH_SERVER = 101;
export const NEW_SERVER = 201;

const MAINTAINED = 1;
const NEW = 2;
const HOT = 3;
/** The days for which players are told that a server is new. */
const NEW_DAYS = 28;

/** The game servers by group: an old one with everything open, a full one, a new one, and one under maintenance. */
export const serverGroups: { id: number; servers: GameServer[] }[] = [
  {
    id: 1,
    servers: [
      { sid: RICH_SERVER, status: HOT, daysOpen: 400 },
      { sid: 102, status: HOT, daysOpen: 380, registrable: false },
    ],
  },
  {
    id: 2,
    servers: [
      { sid: NEW_SERVER, status: NEW, daysOpen: 0 },
      { sid: 202, status: MAINTAINED, daysOpen: 30 },
    ],
  },
];

export const gameServers = serverGroups.flatMap(({ servers }) => servers);

export const statusOn = ({ status }: GameServer, openDay: number): number =>
  status === NEW && openDay > NEW_DAYS ? HOT : status;

/** The servers that play cross-server modes together with this one. The first one's id keys what they share. */
export const groupOf = (sid: number): number[] =>
  serverGroups.map(({ servers }) => servers.map((server) => server.sid)).find((sids) => sids.includes(sid)) ?? [sid];

/** The servers that take part in a mode, seen from one of them. */
export const serversIn = ({ crossServer }: { crossServer?: boolean }, sid: number): number[] =>
  crossServer ? groupOf(sid) : [sid];
