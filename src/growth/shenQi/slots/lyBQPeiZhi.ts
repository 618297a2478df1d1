/*
 * Lets the player toggle artifacts in and out of a draft of the slots, which starts as a copy of
 * the worn ids. A click goes from the skill icon to toggle, which changes the draft and redraws
 * the grid and the slots from it. Only confirm sends the draft, through shenQiMgr; leaving in
 * another way drops it.
 */
import { gui, sprintf_g } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { copyNode, type ETileListView, fill, type Node, part, type TileNode, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { numToChn } from '@/core/text/chineseNumber';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import { holdToRepeat } from '../../treasures/holdToRepeat';
import { shenQiMgr } from '../shenQiMgr';
import { artifactIds, skillTextOf, sqCreateLeastInfo, sqLimitLvs } from '../shenQiRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBQPeiZhi: void;
  }
}

/**
 * An artifact that isn't owned gets a record of star 1 and level 0, so its skill can still be
 * named and explained.
 */
const recordOf = (id: number) => shenQiMgr.getData(id) ?? sqCreateLeastInfo(id);
const showSkill = (id: number) =>
  gui.openLayer('lySkillDetail', { type: ESkillDetailType.ARTIFACT_NOW, ext: recordOf(id) });

/** Chooses the artifacts whose skills the player uses in battle. Nothing is sent until the choice is confirmed. */
export class LyBQPeiZhi extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<number>;
  deploy!: Node;

  /** One artifact for each slot, 0 for none. */
  private selectIDs: number[] = [];

  override init(): void {
    this.selectIDs = sqLimitLvs().map((_limit, slot) => shenQiMgr.getOneSlotData(slot)?.id ?? 0);
    // Must precede refresh, which expects a node for each slot. The first slot is the template.
    while (this.deploy.children.length < this.selectIDs.length)
      this.deploy.addChild(copyNode(this.deploy.children[0]!));
    fill(this, { btnOK: () => this.confirm(), btnSpace: () => uiLink.open('lyBQSpace') });
    this.refresh();
    tellGuide(this.node.name);
  }

  private refresh(): void {
    const rank = (id: number) => (shenQiMgr.getData(id) ? 0 : 1);
    this.list.setRows(
      artifactIds().sort((a, b) => rank(a) - rank(b)),
      this.drawArtifact,
      { keepPos: true },
    );
    this.selectIDs.forEach((id, slot) => this.drawSlot(this.deploy.children[slot]!, id, slot));
  }

  private drawArtifact(cell: TileNode, id: number): void {
    this.drawSkill(part(cell, 'root'), id);
    fill(cell, { picked: this.selectIDs.includes(id) });
  }

  private drawSlot(node: Node, id: number, slot: number): void {
    const isOpen = shenQiMgr.getSlotOpenState(slot);
    // Exactly one of lock, free and root is shown: closed, open but empty, or open and filled.
    fill(node, {
      title: sprintf_g('LYBQPEIZHI_1', numToChn(slot + 1)),
      lock: { show: !isOpen, click: () => this.tellCondition(slot) },
      free: { show: isOpen && !id, click: () => gui.tidTip('LYBQPEIZHI_6') },
      root: isOpen && !!id,
    });
    if (id) this.drawSkill(part(node, 'root'), id);
  }

  private drawSkill(root: Node, id: number): void {
    const skill = skillTextOf(recordOf(id));
    fill(root, { icon: { frame: `skill:${skill?.icon}`, grey: !shenQiMgr.getData(id) }, name: skill?.name ?? '' });
    const onHold = () => {
      if (shenQiMgr.getData(id)) showSkill(id);
      return false;
    };
    holdToRepeat(root, () => this.toggle(id), onHold);
  }

  private toggle(id: number): void {
    // An artifact that isn't owned can only be looked at.
    if (!shenQiMgr.getData(id)) return showSkill(id);
    const isChosen = this.selectIDs.includes(id);
    // A double click doesn't take its choice back.
    input.cover();
    // Looks for the artifact's own slot to clear it, or for the first 0 to fill it. With [7, 0,
    // 0], a click on 3 finds slot 1 and gives [7, 3, 0]; a click on 7 then finds slot 0 and gives
    // [0, 3, 0]. Without a 0 left, the result is -1 and a tip follows.
    const slot = this.selectIDs.indexOf(isChosen ? id : 0);
    if (slot < 0) return gui.tidTip('LYBQPEIZHI_5');
    if (!shenQiMgr.getSlotOpenState(slot)) return this.tellCondition(slot);
    this.selectIDs[slot] = isChosen ? 0 : id;
    this.refresh();
  }

  private tellCondition(slot: number): void {
    const [point, target] = sqLimitLvs()[slot]!;
    gui.showTips(pointMgr.getPointTxtByType(point, target));
  }

  /**
   * Sends the whole draft, zeros for empty slots included, and closes without waiting for the
   * reply.
   */
  private confirm(): void {
    shenQiMgr.wear({ ids: this.selectIDs });
    gui.closeLayer(this);
  }
}
