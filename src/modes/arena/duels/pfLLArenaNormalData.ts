import { convertNum, EXlsName, getTxt, gnet, gui, gutil_char, gxls, timeAgo, type Success, thisHour } from '@/game';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { fightRecordParse, type StoredRecord, type StoredSide } from '@/battle/sim/kinds/fightRecord';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FightRole } from '@/battle/flow/flowTypes';
import { parseJsonRecord } from '@/core/data/json';
import { type HeadInfo, PfHeadInfo } from '@/player/head';
import type { LLArenaProto } from '../arenaProto';
import { lLArenaMgr } from '../lLArenaMgr';

type Facts = Success<typeof LLArenaProto.GETLLINFO>['data'];
type Duel = StoredRecord<FightRole> & { ts: number };

/** The player's figures in the arena, and his recent duels. */
export class PfLLArenaNormalData extends TapPage {
  list!: ETileListView<Duel>;

  override init(): void {
    this.showFacts({});
    this.followTime(thisHour, this.onTap);
    this.onTap();
  }

  override onTap(): void {
    this.waitFor(lLArenaMgr.getllinfo(), ({ data }) => this.showFacts(data));
    this.waitFor(gnet.query(FightProto.GET_FIGHT_RECORD, { type: EFightType.LI_LIAN }), ({ data }) =>
      this.list.setRows((data.fightRecords ?? []) as Duel[], this.drawDuel, { keepPos: true }),
    );
  }

  private showFacts({ bestRank, bestScore, winRate, winNum, bestSeriesWin, cardId }: Facts): void {
    const card = getTxt(EXlsName.TXT_CARD, gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.txtCard);
    const rate = winRate && `${(100 * winRate).toFixed(2)}%`;
    const captions = gutil_char<string[]>('PFLLARENANORMALDATA_0');
    [bestRank, bestScore, rate, winNum, bestSeriesWin, card].forEach((value, index) =>
      fill(this, { [`fact${index}`]: `${captions[index]}${value || gutil_char('sameless_33')}` }),
    );
  }

  private drawDuel(cell: TileNode, duel: Duel): void {
    const { ts, isWin, selfShow, targetShow } = duel;
    fill(cell, {
      time: timeAgo(ts),
      btnReport: () => gui.openLayer('lyFightRecord', fightRecordParse(EFightType.LI_LIAN, duel)),
    });
    this.drawSide(part(cell, 'own'), selfShow, isWin);
    this.drawSide(part(cell, 'enemy'), targetShow, !isWin);
  }

  private drawSide(side: Node, { role, ext }: StoredSide<FightRole>, isWinner: boolean): void {
    const { rank, modScore = 0 } = parseJsonRecord<{ rank: number; modScore: number }>(ext);
    part(side, 'pfHeadInfo', PfHeadInfo).init(role as HeadInfo);
    const change = `${modScore > 0 ? '+' : ''}${convertNum(modScore)}`;
    fill(side, {
      ground: { frame: isWinner ? 'ui:row-on' : 'ui:panel-soft' },
      name: role.name ?? '',
      ce: convertNum(role.ce ?? 0),
      rank: ext ? gutil_char('PFLLARENANORMALMAIN_3') + rank : '',
      change: ext ? gutil_char('PFLLARENANORMALMAIN_4') + change : '',
      seal: { grey: !isWinner },
      'seal/txt': { tid: isWinner ? 'PFLLARENANORMALDATA_5' : 'PFLLARENANORMALDATA_6' },
    });
  }
}
