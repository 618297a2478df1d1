import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { isFight } from '@/modes/abyss/explore/exploreRules';
import { SPIRITS } from '@/modes/abyss/explore/spirits';
import { ShenYuanProto } from '@/modes/abyss/shenYuanProto';
import { floorOf } from '@/modes/abyss/shenYuanRules';
import { ESymyEventType } from '@/modes/abyss/shenYuanTypes';
import { nameOf } from '../../player/brief';
import { give, isCount, itemGivers, pay } from '../../server/goods';
import { refuse, system } from '../../server/system';
import { goodsOf } from '../trials/trials';
import { closedTo, countHearts, drawEvent, dropGoneRival, eventRow, finishEvent, isOfferOpen, logOwn } from './events';
import { collect } from './requests';
import { abyssOf, addStamina, changeAbyss, staminaOf, tellAbyss } from './season';
import { noteAssist, teamOf } from './teams';

/** How long the trader stays. */
const OFFER_MS = 2 * HOUR_MS;

for (const id of SPIRITS)
  itemGivers[id] = (player, spirit, num) => {
    const { attrBag } = changeAbyss(player);
    attrBag[spirit] = (attrBag[spirit] ?? 0) + num;
    tellAbyss(player, 'attrBag');
    return { items: [{ id: spirit, num }] };
  };

export default system({
  products: {
    [ERechargeType.SYMY_EVENT]: {
      offer: (player, { row }) => (isOfferOpen(player) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
    },
  },

  routes: {
    [ShenYuanProto.EXPLORE_EVENT](player) {
      const refusal = closedTo(player);
      if (refusal) return refusal;
      const state = abyssOf(player);
      if (state.event?.id) return refuse(EStatusCode.ABYSS_EVENT_OPEN);
      const cost = gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floorOf(state))!.stamina;
      if (staminaOf(player).count < cost) return refuse(EStatusCode.ABYSS_NO_STAMINA);
      addStamina(player, -cost);
      changeAbyss(player).event = drawEvent(player);
      tellAbyss(player, 'stamina', 'staminaRefreshTs', 'event');
    },

    [ShenYuanProto.DO_EVENT](player, { id = 0 }) {
      const refusal = closedTo(player);
      if (refusal) return refusal;
      const type = eventRow(id)?.eventType;
      if (abyssOf(player).event?.id !== id || !type || isFight(type)) return refuse(EStatusCode.DATA_CHANGE);
      const state = changeAbyss(player);
      state.event = null;
      if (type === ESymyEventType.LI_BAO) state.liBao = [{ expiredTs: player.realm.now() + OFFER_MS }];
      if (type === ESymyEventType.SILVER_BOX) player.data.abyss.silverBox++;
      if (type === ESymyEventType.GOLD_BOX) player.data.abyss.goldBox++;
      const goods = finishEvent(player, id);
      countHearts(player, goods);
      logOwn(player, ELogId.ABYSS_FOUND, id, goods);
      tellAbyss(player, 'event', 'eventCounts', 'liBao', 'silverBox', 'goldBox');
      return { reward: give(player, goods).items };
    },

    [ShenYuanProto.SKIP_EVENT](player) {
      if (!abyssOf(player).event?.id) return refuse(EStatusCode.DATA_CHANGE);
      changeAbyss(player).event = null;
      tellAbyss(player, 'event');
    },

    [ShenYuanProto.REFRESHEVENT](player) {
      dropGoneRival(player);
      const { event, hp, maxHp } = abyssOf(player);
      return { event: event ?? { id: 0 }, hp, maxHp };
    },

    /** The team has one request of each member. A new one replaces the last, which is paid if somebody has won it. */
    [ShenYuanProto.SIGN_EVENT](player, { id = 0 }) {
      const refusal = closedTo(player);
      if (refusal) return refusal;
      const { event } = abyssOf(player);
      if (event?.id !== id || !event.coldEndTs || event.isSign) return refuse(EStatusCode.DATA_CHANGE);
      give(player, collect(player));
      changeAbyss(player).event!.isSign = true;
      tellAbyss(player, 'event');
      const { uid } = player;
      noteAssist(player, { uid, name: nameOf(player), id, data: event.data, coldEndTs: event.coldEndTs });
    },

    [ShenYuanProto.GET_ASSIST_LIST]: (player) => ({ list: [...(teamOf(player)?.assists ?? [])] }),

    [ShenYuanProto.RECEIVED_ASSIST_REWARD](player) {
      const goods = collect(player);
      return goods.length ? { reward: give(player, goods).items } : refuse(EStatusCode.DATA_CHANGE);
    },

    [ShenYuanProto.GET_WIN_NUM]: (player) => ({ winNum: abyssOf(player).wins }),

    [ShenYuanProto.REFRESH_STAMINA]: (player) => tellAbyss(player, 'stamina', 'staminaRefreshTs'),

    [ShenYuanProto.USESTAMINAITEM](player, { id, num = 1 }) {
      const use = gxls.getter.getYyzcBaseConfig().symyStaminaItem?.find(([item]) => item === id);
      if (!use || !isCount(num, 999)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, [[use[0], num]]);
      if (refusal) return refusal;
      addStamina(player, use[1] * num);
      tellAbyss(player, 'stamina', 'staminaRefreshTs');
    },

    [ShenYuanProto.OPEN_BOX](player, { type = 0 }) {
      const { symyBoxOpen = [], symyBoxRewards } = gxls.getter.getYyzcBaseConfig();
      const kind = [ESymyEventType.SILVER_BOX, ESymyEventType.GOLD_BOX].indexOf(type);
      const key = symyBoxOpen[kind];
      if (!key) return refuse(EStatusCode.INVALID_PARAM);
      const counter = kind ? 'goldBox' : 'silverBox';
      if (!player.view.abyss[counter]) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, [key]);
      if (refusal) return refusal;
      player.data.abyss[counter]--;
      tellAbyss(player, counter);
      return { reward: give(player, goodsOf(symyBoxRewards?.[0][kind])).items };
    },
  },
});
