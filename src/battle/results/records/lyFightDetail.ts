import { gnet, gui, type Success } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import type { UnitInfo } from '@/battle/sim/fightManager';
import { FightEvent, FightProto } from '@/battle/sim/kinds/fightProto';
import type { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { FormationLength } from '@/cards/formation/formationTypes';
import { parseJsonList } from '@/core/data/json';
import { getNowFormatDate } from '@/core/time/days';
import { fightMgr } from '../../flow/fightMgr';
import { subTypeName } from '../resultPanel';
import { showSideHead } from './sideHead';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFightDetail: { fightId: string; fightType: EFightType; subFightType: EFightSubType };
  }
}

type StoredBattle = NonNullable<Success<typeof FightProto.GETFIGHTRECORDBYID>['data']['fightRecord']>;

/** Fetches one stored battle and shows who fought it. */
export class LyFightDetail extends UIBase {
  content!: Node;

  override init({ fightId, subFightType }: Layers['lyFightDetail']): void {
    createDialog({ content: this.content, host: this, tid: 'LYXDZDMYDETAIL_0' });
    fill(this, { lbTip: subTypeName(subFightType) });
    this.on(FightEvent.GET_FRECORD_PARAM, () => gui.closeLayer(this));
    this.waitFor(
      gnet.query(FightProto.GETFIGHTRECORDBYID, { id: fightId }),
      ({ data }) => this.show(data.fightRecord),
      (rc) => {
        if (rc) return this.show(undefined);
        // Without a reply, the battle may well exist.
        gui.tidTip('NET_UNSTABLE');
        gui.closeLayer(this);
      },
    );
  }

  private show(record: StoredBattle | undefined): void {
    fill(this, { pfFightDetail: !!record, noTip: !record });
    if (!record) return;
    const { id, ts = 0, isWin = false, selfShow, targetShow } = record;
    fill(this, { lbTime: getNowFormatDate(ts), btnPlayBack: () => id && fightMgr.playRecord(id) });
    showSide(part(this, 'own'), selfShow, isWin);
    showSide(part(this, 'enemy'), targetShow, !isWin);
  }
}

function showSide(side: Node, { role, cardsAttackInfo }: StoredBattle['selfShow'] = {}, isWinner: boolean): void {
  showSideHead(part(side, 'head'), typeof role === 'object' && role ? role : {}, isWinner);
  const cards = parseJsonList<UnitInfo>(cardsAttackInfo);
  for (let index = 0; index < FormationLength; index++) {
    const cell = part(side, `card${index}`);
    const card = cards[index];
    cell.active = !!card;
    if (card) setInfoLittleCard(cell, card);
  }
}
