/*
 * Fights all teams of a formation, bout by bout, out of a single reply. `send` stores the player's
 * teams, and the reply handler in `request` stores the reply and the enemy's teams before it
 * informs the manager. `battleAfter` derives each bout from these three fields and the results so
 * far. They stay unchanged until the next request, so a replay can run through the same bouts.
 */
import { EMgr, EStatusCode, EXlsName, gmgr, gnet, gxls, type PendingRequest } from '@/game';
import { boutAfter, survivors } from '@/battle/sim/bouts';
import type { FightInfo } from '@/battle/sim/fightManager';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { FormationLength } from '@/cards/formation/formationTypes';
import { placeInTeam } from '@/cards/formation/teamOf';
import { parseJsonRecord } from '@/core/data/json';
import type { RequestOf, ResponseOf } from '@/core/events/reply';
import { monsterSide } from '../enemySide';
import type { FightData } from '../fightData';
import { ECardSimpleType, type FightParams, type FightResult, type FightRole } from '../flowTypes';
import type { FightSide, RewardData } from '../flowTypes';
import { type ChainBattle, ChainFightController } from './chainFightController';

type Reply = ResponseOf<typeof FightProto.YFYK_FIGHT>;
type Mine = Omit<RequestOf<typeof FightProto.YFYK_FIGHT>, 'type'>;

declare module '../flowTypes' {
  interface FightParams extends Mine {}
  /** Names the slot of the jade mines that was fought for. */
  interface FightResult extends Pick<Mine, 'ksId' | 'kcId'> {}
}

/** The enemy in a reply: another player, whose teams stand one after the other as in a formation, or monster teams. */
interface Enemy {
  /**
   * Its presence marks the enemy as a player. `cards` is read with it, `monsters` without it.
   */
  role?: FightRole;
  cards?: CardRecord[];
  monsters?: Pick<FightParams, 'monsterTeam' | 'monsterHpMpList'>[];
}

/** Raids on the jade mines and the invasion of the evil god: all teams of a formation against those of the enemy. */
export class YFYKFightController extends ChainFightController {
  private _own: FightSide[] = [];
  private _enemies: FightSide[] = [];
  private _reply: Reply = {};

  protected override send(request: FightParams): PendingRequest {
    const role = this._mgr.getSelfRole();
    const formation = this._mgr.getFormationType(this._fightType, request);
    const { teamNum = 1 } = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, formation) ?? {};
    // Empty teams are dropped, so an index into `_own` counts the teams that have cards, not the
    // teams of the formation.
    this._own = Array.from({ length: teamNum }, (_, team) => {
      const { cards } = this._mgr.parseSelfCards(this._fightType, { ...request, _$team: team });
      return { role, cards, simple: ECardSimpleType.CARD };
    }).filter(({ cards }) => cards.length);
    return this.request(request);
  }

  protected override request(body: FightParams): PendingRequest {
    const { type } = body;
    const pending =
      type === EFightType.XSRQ
        ? gnet.request(FightProto.CHAIN_FIGHT, { type })
        : gnet.request(FightProto.YFYK_FIGHT, body);
    pending.onEnd(
      ({ data }: { data: Reply }) => {
        // The record gets neither the power lists nor the target, because `battleAfter` takes them
        // from the fields. It starts with the first seed, and each bout then puts in its own.
        const { seeds, selfCes: _own, targetCes: _enemy, target, ...rest } = data;
        this._reply = data;
        this._enemies = enemiesOf(target, body);
        this._mgr.onPrepared({ rc: 0, body, data: { ...rest, seeds: seeds?.[0] } });
      },
      // `prepare` reports a lost reply.
      (rc) => rc !== undefined && this._mgr.failPrepare(body, rc),
    );
    return pending;
  }

  protected override battleAfter(results: readonly FightInfo[]): ChainBattle | undefined {
    const { seeds = [], selfCes = [], targetCes = [] } = this._reply;
    const { own, enemy, ownLeft, enemyLeft } = boutAfter(results);
    // The number of finished bouts selects the seed: after two results it is `seeds[2]`. The chain
    // ends when either side has no team left at its index, or when the seed is missing or 0.
    const [self, target, seed] = [this._own[own], this._enemies[enemy], seeds[results.length]];
    if (!self || !target || !seed) return undefined;
    // Builds new objects, since the teams of a player share one role and a replay needs the stored
    // cards as they were. Without a figure in the reply, the role keeps its own `ce`.
    const sideOf = (side: FightSide, left: typeof ownLeft, ce = side.role.ce): FightSide => ({
      ...side,
      role: { ...side.role, ce },
      cards: survivors(side.cards, left),
    });
    return {
      data: { seeds: seed },
      sides: [sideOf(self, ownLeft, selfCes[own]), sideOf(target, enemyLeft, targetCes[enemy])],
    };
  }

  /** The evil god can't be defeated, so a fight against it always counts as won. */
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const result = super.resultOf(record, data);
    if (record.fightType === EFightType.XSRQ) return { ...result, result: true };
    const { ksId, kcId } = record.req;
    return { ...result, ksId, kcId };
  }

  /** Somebody else has taken the slot since the player looked at the map. */
  override onPrepareError(request: FightParams, rc?: number): void {
    super.onPrepareError(request, rc);
    if (request.type === EFightType.YFYK && rc === EStatusCode.DATA_CHANGE)
      gmgr.get(EMgr.YI_YU_ZHAN_CHANG).getYFYKDetail();
  }
}

function enemiesOf(target: string | undefined, request: FightParams): FightSide[] {
  // A target without a role and without `monsters` falls back to the monster team of the request.
  const { role, cards = [], monsters = [request] } = parseJsonRecord<Enemy>(target);
  if (!role) return monsters.flatMap((each) => monsterSide(each.monsterTeam, each.monsterHpMpList) ?? []);
  // The highest position gives the number of teams. If `FormationLength` were 6, position 8 would
  // give ceil(8 / 6) = 2. The 0 keeps an empty card list at no teams.
  const teams = Math.ceil(Math.max(0, ...cards.map(({ opts }) => opts.position)) / FormationLength);
  return Array.from({ length: teams }, (_, team) => ({
    role,
    simple: ECardSimpleType.CARD,
    cards: cards.flatMap((card) => {
      // Turns the position in the whole formation into one within this team. A card without a
      // place here is left out.
      const position = placeInTeam(card.opts.position, team);
      return position ? { ...card, opts: { ...card.opts, position } } : [];
    }),
  })).filter((side) => side.cards.length);
}
