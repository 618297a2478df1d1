import { gnet, gui, type Success } from '@/game';
import { createDialog, fill, type Node, showRows, UIBase } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent, FightProto } from '@/battle/sim/kinds/fightProto';
import type { UnitInfo } from '@/battle/sim/fightManager';
import { setInfoLittleCard } from '@/cards/cells';
import { parseJsonList } from '@/core/data/json';
import { levelName } from './lyShenKaChallengeRecord';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaChallengeRecordShared: { fightId: string; chaterId?: string };
  }
}

type Shared = Success<typeof FightProto.GETFIGHTRECORDBYID>['data']['fightRecord'];

const CARD = 92;

/** A fight on the path that somebody has shared in the chat. */
export class LyShenKaChallengeRecordShared extends UIBase {
  content!: Node;
  svList!: Node;

  override init({ fightId }: { fightId: string }): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_170' });
    this.on(FightEvent.GET_FRECORD_PARAM, () => gui.closeLayer(this));
    this.waitFor(
      gnet.query(FightProto.GETFIGHTRECORDBYID, { id: fightId }),
      ({ data }) => this.show(data.fightRecord),
      // Only a player's latest battles are kept.
      (rc) => (rc ? fill(this, { noTip: true }) : gui.closeLayer(this)),
    );
  }

  private show({ id, ext, selfShow }: NonNullable<Shared> = {}): void {
    const cards = parseJsonList<UnitInfo>(selfShow?.cardsAttackInfo);
    fill(this, {
      item: true,
      level: levelName(ext),
      btnPlayBack: () => void (id && fightMgr.playRecord(id)),
    });
    showRows(this.svList, cards, (cell, card, index) => {
      cell.x = (index - (cards.length - 1) / 2) * CARD;
      setInfoLittleCard(cell, card);
    });
  }
}
