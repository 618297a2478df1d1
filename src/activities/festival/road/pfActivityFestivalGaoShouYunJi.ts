/*
 * Lets the player pick a level of the lantern road, see its best score, claim its reward, and
 * start, resume or buy a run. chosen holds the picked level, and refresh draws the lanterns and
 * the panel from it and from the festival's record. Requests go through waitFor, and the test of
 * isWaiting keeps a second one from being sent meanwhile. The page is redrawn when the activity
 * reports a change.
 */
import { gnet, goodsOf, gui, sprintf_g } from '@/game';
import { ClaimButtonView, fill, part, TapPage } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { CostButtonView, GoodsRowView } from '@/items/kit';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { FestivalActivityBPProto as Proto } from '../festivalProto';
import { festivalInfo } from '../festivalRecord';
import { isLevelOpen, isReached, levelRows, roadParams, runPrices } from './roadRules';

/**
 * The empty object lets the page draw with its defaults while there is no record.
 */
const road = () => festivalInfo().miniGame ?? {};

/** The levels of the lantern road: a lantern for each, lit once its score is reached. */
export class PfActivityFestivalGaoShouYunJi extends TapPage {
  /** The id of the level below. */
  private chosen = 0;

  override init(): void {
    const { levels } = road();
    const rows = levelRows();
    // Picks the first level with something left to do: with level 1 received and level 2 reached
    // but unclaimed, that is level 2. Once everything is received, it is the last level.
    const next = rows.find((row) => !isReached(row, levels) || !levels?.[row.id]?.isReceived) ?? rows.at(-1);
    this.chosen = next?.id ?? 0;
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    const { levels = {}, fightNum = 0, buyNum = 0 } = road();
    const rows = levelRows();
    part(this, 'lanterns').children.forEach((lantern, index) => {
      const row = rows[index];
      // There may be fewer levels than places, and the places left over are hidden.
      if (!row) return fill(lantern, { '.': false });
      const { isReceived } = levels[row.id] ?? {};
      fill(lantern, {
        '.': {
          show: true,
          dot: isReached(row, levels) && !isReceived,
          click: () => {
            this.chosen = row.id;
            this.refresh();
          },
        },
        picture: { frame: `festival:tasks${isReached(row, levels) ? '' : '-off'}` },
        number: index + 1,
        ring: row.id === this.chosen,
        lock: !isLevelOpen(row.id, levels),
      });
    });

    const row = rows.find(({ id }) => id === this.chosen);
    // With no levels, chosen is 0 and no row matches, so the panel is left alone.
    if (!row) return;
    const { maxScore = 0, isReceived, isGaming } = levels[row.id] ?? {};
    const isDone = isReached(row, levels);
    part(this, 'goods', GoodsRowView).show(goodsOf(row.itemReward), { received: isReceived });
    // Received takes precedence over reached, so a claimed reward is not offered again.
    part(this, 'claim', ClaimButtonView).show({
      status: isReceived ? EReceiveStatus.RECEIVED : isDone ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED,
      onClaim: () => this.claim(),
    });
    fill(this, {
      heading: sprintf_g('ROAD_LEVEL', rows.indexOf(row) + 1),
      bar: { progress: Math.min(1, maxScore / row.para), text: sprintf_g('ROAD_BEST', maxScore, row.para) },
      btnWalk: {
        tid: isGaming ? 'DAILY_GAME_ON' : 'ROAD_WALK',
        grey: !isLevelOpen(row.id, levels),
        // The click works on a grey button too, so that walk can tell the player why the level is
        // locked.
        click: () => this.walk(),
      },
      runs: sprintf_g('LYMINIGAME_2', fightNum),
    });
    // A run is for sale once none is left, the chosen level has none in progress and the purchase
    // limit is not reached. Its price depends on how many were bought before.
    const canBuy = !fightNum && !isGaming && buyNum < roadParams().gfYunYouBuy;
    fill(this, { costButton: canBuy });
    // Makes room for the cost button, which stands at x 160.
    part(this, 'btnWalk').x = canBuy ? -150 : 0;
    part(this, 'costButton', CostButtonView).show({
      costs: canBuy ? runPrices(buyNum) : [],
      onPay: () => this.isWaiting || this.waitFor(gnet.request(Proto.BUY_FIGHT_NUM, { num: 1 })),
    });
  }

  private claim(): void {
    if (this.isWaiting) return;
    this.waitFor(gnet.request(Proto.GET_MINIGAME_REWARD, { id: this.chosen }));
  }

  private walk(): void {
    if (this.isWaiting) return;
    const { levels = {}, fightNum = 0 } = road();
    const id = this.chosen;
    const open = () => gui.openLayer('lyFestivalActivityYunYou', { id });
    // A run in progress comes first: it has already been paid for, so fightNum may be 0 by now.
    if (levels[id]?.isGaming) return void open();
    if (!isLevelOpen(id, levels)) return gui.tidTip('ROAD_LOCKED');
    if (!fightNum) return gui.tidTip('LYMINIGAME_0');
    // The layer opens only after the server has accepted, because it closes itself when it finds
    // no run.
    this.waitFor(gnet.request(Proto.MINIGAME_FIGHT, { id }), open);
  }
}
