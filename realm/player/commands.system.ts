import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { EGmCommand, GM_PROTO } from '@/debug/gm/gmCommands';
import { refreshPower } from '../cards/formation.system';
import { spanOf } from '../server/calendar';
import { LONGEST_MOVE, timeOf } from '../server/clock';
import { give, isCount } from '../server/goods';
import type { Player } from '../server/player';
import { type Refusal, refuse, system } from '../server/system';

/** The arguments are the texts that were typed. */
type Command = (player: Player, ...args: string[]) => Refusal | void;

const MOST_THINGS = 9999;
const MOST_MONEY = 1e12;

const invalid = () => refuse(EStatusCode.INVALID_PARAM);

function goTo({ realm }: Player, ts: number): Refusal | void {
  if (!(ts > realm.now() && ts - realm.now() <= LONGEST_MOVE)) return invalid();
  realm.moveClock(Math.round(ts));
}

declare module '../server/system' {
  interface Lists {
    /** The commands that test accounts can run. They also need an entry in `EGmCommand` and in the table GM. */
    commands: Partial<Record<EGmCommand, Command>>;
  }
}

export default system({
  commands: {
    [EGmCommand.GIVE](player, idText, numText) {
      const [id, num] = [Number(idText), Number(numText)];
      const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
      const isCurrency = !!gxls.getter.getByIdAndName(EXlsName.ID_TO_ATTR, id);
      if (!item || !(item.type || isCurrency) || !isCount(num, isCurrency ? MOST_MONEY : MOST_THINGS)) return invalid();
      give(player, [[id, num]]);
    },

    [EGmCommand.SET_LEVEL](player, text) {
      const lv = Number(text);
      if (!gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv)) return invalid();
      player.data.userInfo.lv = lv;
      player.notify({ userInfo: { lv } });
      refreshPower(player);
    },

    [EGmCommand.PASS_HOURS]: (player, hours) => goTo(player, player.realm.now() + Number(hours) * HOUR_MS),

    [EGmCommand.GO_TO_TIME](player, day, at) {
      const { realm, sid } = player;
      return goTo(player, timeOf({ day, at }, realm.now(), realm.openTs(sid)));
    },

    [EGmCommand.GO_TO_PHASE](player, name, phase) {
      const event = player.realm.calendar.events.get(name);
      if (!event) return invalid();
      const lastTs = player.realm.now() + LONGEST_MOVE;
      let span = spanOf(player, event);
      while (span.endTs <= lastTs) {
        span = spanOf(player, event, span.endTs);
        if (span.phase === phase) return goTo(player, span.startTs);
      }
      return invalid();
    },
  },

  routes: {
    [GM_PROTO.SEND_COMMAND](player, { type = 0, res = [] }) {
      if (!player.view.rich) return refuse(EStatusCode.NOT_OPEN);
      const command = player.realm.lists.commands[type as EGmCommand];
      return command ? command(player, ...res) : invalid();
    },
  },
});
