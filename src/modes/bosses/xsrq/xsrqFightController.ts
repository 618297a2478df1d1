import { gnet, type PendingRequest } from '@/game';
import { BossFightController } from '@/battle/flow/controllers/bossFightController';
import type { FightParams } from '@/battle/flow/flowTypes';
import { FightProto } from '@/battle/sim/kinds/fightProto';

/** The fight against the evil god. It has the chain route, but with one team on each side the chain is one battle. */
export class XsrqFightController extends BossFightController {
  protected override request(body: FightParams): PendingRequest {
    const pending = gnet.request(FightProto.CHAIN_FIGHT, { type: body.type });
    pending.onEnd(
      ({ data: { seeds, selfCes, ...rest } }) =>
        this._mgr.onPrepared({ rc: 0, body, data: { ...rest, seeds: seeds?.[0], ce: selfCes?.[0] } }),
      // `prepare` reports a lost reply.
      (rc) => rc !== undefined && this._mgr.failPrepare(body, rc),
    );
    return pending;
  }
}
