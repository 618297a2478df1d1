import { EXlsName, gnet, gutil_char, gui, rowsOf, sprintf, thisHour } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { FigureView } from '@/cards/kit';
import { PfChengHaoItem, PfPlayerModelBig } from '@/player/head';
import { setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { LLArenaEvent, LLArenaProto } from '../arenaProto';
import type { SeatRow } from '../arenaRows';
import { lLArenaMgr, lostSeats } from '../lLArenaMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMeiShanOfBattle: void;
  }
}

/** The card that guards a seat. */
export const guardianOf = ({ monster }: SeatRow): number => leaderOf(monster).cardId ?? 0;

/** The seats on the mountain with their holders. */
export class LyMeiShanOfBattle extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override onInit(): void {
    this.on(LLArenaEvent.GETMEISHAN, this.showSeats);
    this.on(LLArenaEvent.GETMEISHANNOTICE, this.reload);
    // With a new season the seats return to their guardians. The second event follows a reconnection.
    this.on([LLArenaEvent.UPDATEDETA, LLArenaEvent.GETLLOPEN], (season) => void (season && this.reload()));
    this.on(FightEvent.FIGHT_CLOSE, ({ type }) => void (type === EFightType.MEI_SHAN && this.reload()));
    const rows = rowsOf(EXlsName.MEI_SHAN_BASE);
    const conditions = [...new Set(rows.map(({ condition }) => condition))];
    const names = gutil_char<string[]>('LYMEISHOFBATTLE_1');
    const lines = conditions.map((rank, index) => sprintf(gutil_char('LYMEISHOFBATTLE_0'), names[index] ?? '', rank));
    fill(this, { conditions: lines.join('\n') });
    this.showSeats();
    this.followTime(thisHour, this.reload);
    this.reload();
  }

  private reload(): void {
    // Otherwise the realm reports the loss again at the next login.
    if (lostSeats().length) gnet.send(LLArenaProto.CLEARMEISHANNOTICE, {});
    lLArenaMgr.getMeiShan();
    this.showDots();
  }

  private showSeats(): void {
    const places = part(this, 'places').children;
    const seats = lLArenaMgr.meiShanList;
    rowsOf(EXlsName.MEI_SHAN_BASE).forEach((row, index) => {
      const place = places[index];
      if (!place) return;
      const holder = seats?.find(({ id }) => id === row.id)?.userInfo;
      fill(place, {
        '.': () => gui.openLayer('lyAltarOfChallenge', { pos: row.id }),
        snow: !!seats && !holder,
        guardian: !holder?.clothes,
        holder: !!holder?.clothes,
        name: holder?.name ?? (seats ? gutil_char('LYSJRANKINGMAIN_2') : ''),
      });
      part(place, 'pfChengHaoItem', PfChengHaoItem).reset(row.name);
      if (holder?.clothes) part(place, 'pfPlayerModelBig', PfPlayerModelBig).init(holder);
      else part(place, 'figure', FigureView).show(guardianOf(row));
    });
    this.showDots();
  }

  private showDots(): void {
    const lost = lostSeats();
    part(this, 'places').children.forEach((place, index) =>
      setNodeRedPoint(part(place, 'corner'), lost.includes(index + 1)),
    );
  }
}
