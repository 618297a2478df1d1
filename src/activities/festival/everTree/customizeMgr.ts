/*
 * Answers for the ever tree: whether it is open, what can be claimed and when its red dots must be
 * looked at again. It keeps no copy of the record; each query reads it from `tempActivityMgr`, and
 * the one state held here is whether the record has arrived. Replies and record changes refresh
 * the dots, whose rules at the end of the module call back into the queries. Loading the module
 * also registers the tree's button and its part in the template activities, whose arrival hook
 * sets `isReady`.
 */
import { EMgr, gd, getNumById, gnet, IManager, UIEvent } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { addActivityEntry } from '@/shell/buttons/refreshers';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { tempActivityMgr } from '../../template/tempActivityMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { joinTemplate } from '../../template/templateJoins';
import { hasTaskToClaim } from '../../template/templateLists';
import { partRow } from '../../template/templateRules';
import type { TemplateParts } from '../../template/templateTypes';
import { FestivalActivityBPProto } from '../festivalProto';
import { type EPassTrack, FestivalLink } from '../festivalTypes';
import { CustomizeEvent, YFDZEvent, YFDZProto } from './everTreeProto';
import { yuFuRow } from './yuFuRules';

declare module '@/core/registry' {
  interface Managers {
    customizeManager: CustomizeManager;
  }
}

const TREE = 'lyFestivalActivityEverTree';
/** The tree has a button of its own and a lantern at the festival. */
const TREES = [TREE, 'lyFestivalActivityMain_lyFestivalActivityEverTree'] as const;
const { YFDZ } = ETemplateActivity;

/**
 * Read anew at each call, so callers shouldn't hold on to the result across a change of the
 * record.
 */
export const treeInfo = () => tempActivityMgr.getInfoByType(YFDZ);
/** One of the tree's parts, with the activity's id. */
export const treePart = (name: string) => tempActivityMgr.getActivityIdsByName(YFDZ, name);

/** The ever tree. Its record lies with the template activities. */
export class CustomizeManager extends IManager {
  private _isReady = false;

  constructor() {
    super(EMgr.CUSTOMIZE);
    this.onSuccess(YFDZProto.SELECT_SKILLS, ({ data }) => this.emit(YFDZEvent.SELECT_SKILLS, data));
    // Composing changes the answer of `isCustomizationRedPoint`, so the dots are refreshed before
    // the listeners hear of it.
    this.onSuccess(YFDZProto.CUSTOMIZE_YUFU, ({ data }) => {
      this.refreshDots();
      this.emit(YFDZEvent.CUSTOMIZE_YUFU, data);
    });
    // Repeats READY once the record is there, so a listener must bear hearing it more than once.
    this.on(UIEvent.GLOBAL_MSG_STATE, () => this._isReady && this.emit(CustomizeEvent.READY));
    // Changes of other template activities are passed over; the tree's dots are refreshed when its
    // own id is among those changed.
    this.on(TemplateActivityEvent.CHANGE_INFO, ({ ids }) => {
      if (ids.includes(tempActivityMgr.getActivityIdByType(YFDZ))) this.refreshDots();
    });
  }

  get isReady(): boolean {
    return this._isReady;
  }
  /** Set when the tree's record has arrived. */
  set isReady(isReady: boolean) {
    // The flag is stored before the event goes out, so a listener that reads `isReady` already
    // finds it true. Setting false raises nothing.
    this._isReady = isReady;
    if (!isReady) return;
    this.emit(CustomizeEvent.READY);
  }

  clear(): void {
    this._isReady = false;
  }

  /** Called with every change of the record, which stays with the template activities. */
  notify(_record: TemplateParts): void {}

  isOpen(): boolean {
    // Both ends of the span count as open. Without times the end is 0, which lies before the
    // present, so a tree with no record is closed.
    const { startTs = 0, endTs = 0 } = treeInfo();
    return uiLink.checkLink(FestivalLink.EVER_TREE) && startTs <= gd.sysTs && gd.sysTs <= endTs;
  }

  private refreshDots(): void {
    for (const tree of TREES) redPointMgr.refreshIterChild(tree);
  }

  // --- Requests

  getBattlePassReward(tokenId: number, id: number, _type: EPassTrack) {
    // `_type` is sent under this very name, so renaming the parameter would change the request's
    // field.
    return gnet.request(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, { tokenId, id, _type });
  }

  select(idx: number, id: number) {
    // The request takes a list, but a choice is sent slot by slot, here as a list of one.
    return gnet.request(YFDZProto.SELECT_SKILLS, { selectSkills: [{ idx, id }] });
  }

  compose() {
    return gnet.request(YFDZProto.CUSTOMIZE_YUFU, {});
  }

  // --- Queries

  getBattlePassDataById(tokenId: number) {
    return treeInfo().pointTokens?.find((token) => token.tokenId === tokenId);
  }

  /** The purchase that unlocks the paid half of the pass, and whether the player has made it. */
  get pass(): { pay: number; isBought: boolean } {
    const { activityId, subId } = treePart('battlePassPay');
    // `preCondition` of the paid part holds the id of the purchase; without a row it becomes 0.
    const pay = partRow(subId)?.preCondition ?? 0;
    return { pay, isBought: tempActivityMgr.getRecordInfoByPayId(activityId, pay).num > 0 };
  }

  /**
   * A closed tree or a missing part gives false before the tasks are looked at, so an ended
   * activity shows no dot.
   */
  private hasReward(name: string): boolean {
    const { activityId, subId } = treePart(name);
    return this.isOpen() && !!subId && hasTaskToClaim(activityId, subId);
  }

  isFreeRedPoint(): boolean {
    return this.hasReward('battlePassFree');
  }

  isBPRedPoint(): boolean {
    // Rewards that wait on the paid half light no dot until the pass is bought.
    return this.pass.isBought && this.hasReward('battlePassPay');
  }

  isTaskRedPoint(): boolean {
    return this.hasReward('task');
  }

  /** Whether the player has the leaves for this bloom's jade. */
  isCustomizationRedPoint(): boolean {
    // Looks at the first consumed item alone. `id` is tested before `num!` is used, so a missing
    // row ends in false. At a price of 30 leaves, 29 give no dot and 30 do, unless the jade is
    // already made.
    const [id, num] = yuFuRow()?.consume[0] ?? [];
    return this.isOpen() && !treeInfo().yuFu?.isGenerate && !!id && getNumById(id) >= num!;
  }
}

export const customizeMgr = new CustomizeManager();

// Each of the two names gets its own four dots, answered by the same queries, so the button and
// the lantern agree.
for (const tree of TREES)
  addRedPointRules({
    [`${tree}_free`]: () => customizeMgr.isFreeRedPoint(),
    [`${tree}_bp`]: () => customizeMgr.isBPRedPoint(),
    [`${tree}_task`]: () => customizeMgr.isTaskRedPoint(),
    [`${tree}_customize`]: () => customizeMgr.isCustomizationRedPoint(),
  });

addActivityEntry({
  btnName: TREE,
  redPoint: TREE,
  uiLink: FestivalLink.EVER_TREE,
  frames: [{ frame: 'ui:icon-linden-leaf' }],
  // Without an activity id there is no span to give, so `undefined` is returned instead of an
  // empty record.
  span: () => (tempActivityMgr.getActivityIdByType(YFDZ) ? treeInfo() : undefined),
});

joinTemplate({
  type: YFDZ,
  layers: [
    'lyFestivalActivityAttrCustomize',
    'lyFestivalActivitySkillCustomize',
    'lyFestivalActivityCustomizeSure',
    TREE,
  ],
  onArrival: () => (customizeMgr.isReady = true),
  onChange: (change) => customizeMgr.notify(change),
});
