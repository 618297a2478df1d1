import { EGender } from '@/core/constants/gameCodes';
import { EBtnShow } from '@/core/constants/showKeys';
import { EStatusCode } from '@/core/constants/statusCode';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { EditMaxLen } from '@/core/constants/texts';
import { compareVersions } from '@/sdk/versions';
import { AccountProto } from '@/startup/account/accountEvents';
import { NEW_SERVER, RICH_SERVER, serverGroups, statusOn } from '../server/gameServers';
import { asText } from '../server/json';
import { flawOfName } from '../server/names';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { type Refusal, refuse, system } from '../server/system';
import { noteInviter } from '../social/invite.system';
import { accountAt, noteLogin } from './returningBrowser';
import { accountOf, issueToken } from './tokens';

const recommended = [NEW_SERVER];

/**
 * Everything is on but the master switch, which would open all screens to everyone, and customer service, voice chat
 * and visits, which the realm doesn't have. New players see the opening film, and old ones may skip the tutorial.
 */
const switches = [
  ...Object.values(EBtnShow).filter(
    (key) =>
      ![EBtnShow.ISWHITE, EBtnShow.KEFU, EBtnShow.LYCHATMAIN_YUYIN, EBtnShow.LYOTHERUSERINFO_VISIT].some(
        (off) => off === key,
      ),
  ),
  'skipCg',
  'doubleSign',
  // The doors of a city.
  'btnBaoKu',
  'btnXuanShang',
  'btnFengMoTai',
  // The buttons on a mountain of spirit trees.
  'btnlog',
  'btnsearch',
  'btnRefresh',
  LOCALSTORAGE_KEYS.CREATE_USER_SKIP_GUIDE,
];

/** Older clients are incompatible with these tables. */
const OLDEST_VERSION = '0.0.1';

/** The characters of an account named "rich…" can do and afford everything. */
const isRich = (account: string) => account.startsWith('rich');
/** They are named after their accounts, by as many letters as take the place of the longest Chinese name. */
const richName = (account: string) => [...account].slice(0, 2 * EditMaxLen.NAME).join('');

function serversAt(realm: Realm) {
  return serverGroups.map(({ id, servers }) => ({
    id,
    servers: servers.map((server) => ({
      sid: server.sid,
      status: statusOn(server, realm.openDay(server.sid)),
      registrable: server.registrable ?? true,
      openTs: realm.openTs(server.sid),
    })),
  }));
}

function enter(
  realm: Realm,
  { token = '', sid }: { token?: string; sid?: number },
  create?: (account: string) => Player | Refusal,
) {
  const account = accountOf(realm, token);
  const server = serversAt(realm)
    .flatMap((group) => group.servers)
    .find((each) => each.sid === sid);
  if (!account || !server) return refuse(EStatusCode.INVALID_PARAM);
  const character = realm.charactersOf(account).find((player) => player.view.sid === sid);
  if (!create) return character ?? refuse(EStatusCode.USER_NOT_EXIST);
  if (character) return refuse(EStatusCode.USER_EXIST);
  return server.registrable ? create(account) : refuse(EStatusCode.ZONE_IS_FULL);
}

/** Returns the reason why a character on that server can't take the name, if there is one. */
export const flawOfPlayerName = (realm: Realm, name: string, sid: number): EStatusCode | undefined =>
  flawOfName(name, {
    longest: EditMaxLen.NAME,
    others: realm.playersOf(sid).map(({ view }) => view.name),
    taken: EStatusCode.NAME_TAKEN,
  });

export default system({
  shared: () => ({ tokens: {}, lastPort: '' }),

  http: {
    /** The version check. */
    '/api/user/update'(realm, { version }, origin) {
      if (version && compareVersions(asText(version), OLDEST_VERSION) < 0) return { code: EStatusCode.VERSION_UPDATE };
      return {
        code: 0,
        loginUrl: new URL('/api/user/login', origin).href,
        announcements: [],
        versionUrl: new URL(`/data/${realm.tables.digest}`, origin).href,
        versionConfig: { btn: switches, isWhite: false },
      };
    },

    /** The local realm has no identity provider, so an account's name is enough to log in. */
    '/api/user/login'(realm, request, origin, browser) {
      const given = asText(request.token).slice(0, 64);
      if (!given) return { code: EStatusCode.INVALID_PARAM };
      const account = accountAt(realm, given, origin, browser);
      noteInviter(realm, account, request.inviteUid);
      const token = issueToken(realm, account);
      noteLogin(realm, account, token, origin, browser);
      if (isRich(account) && !realm.charactersOf(account).length)
        realm.characters.create(account, RICH_SERVER, { name: richName(account), gender: 1, rich: true });
      return {
        code: 0,
        token,
        accountInfo: { account, userId: account },
        serverInfo: {
          host: `${origin.protocol}//${origin.hostname}`,
          port: origin.port,
          transports: ['websocket', 'polling'],
          reconnectionDelay: 300,
          reconnectionDelayMax: 2000,
        },
        recommended,
        groupServers: serversAt(realm),
        users: realm
          .charactersOf(account)
          // The client selects the server of the first one.
          .sort((a, b) => b.view.visits.lastTs - a.view.visits.lastTs)
          .map(({ view: { sid, name, userInfo } }) => {
            const { lv, icon, gender, clothes } = userInfo;
            return { sid, name, lv, icon, gender, clothes };
          }),
      };
    },
  },

  entrance: {
    [AccountProto.LOGIN]: (realm, request) => enter(realm, request),

    [AccountProto.REGISTER]: (realm, { name = '', gender = 1, ...request }) =>
      enter(realm, request, (account) => {
        if (!(gender in EGender)) return refuse(EStatusCode.INVALID_PARAM);
        const flaw = flawOfPlayerName(realm, name.trim(), request.sid!);
        return flaw
          ? refuse(flaw)
          : realm.characters.create(account, request.sid!, { name: name.trim(), gender, rich: isRich(account) });
      }),
  },
});
