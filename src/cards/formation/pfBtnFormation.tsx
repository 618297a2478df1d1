/*
 * Puts a button on a mode's entry screen that leads to the formation of one kind. `init` stores
 * the tap action and hands the kind to `reset`; from then on the kind held in `formationType`
 * drives both the tap and the glow. A saved formation arrives as an event and repeats the check
 * behind the glow.
 */
import { gui } from '@/game';
import { fill, UIBase } from '@/ui';
import { IconButton, type Place, ref, Skeleton } from '@/ui/kit';
import { formationMgr } from './formationMgr';
import type { FormationOptions } from './formationOptions';
import { EFormationType, FormationEvent } from './formationTypes';

/** Opens the formation screen, and glows while the formation has room for another card. */
export class PfBtnFormation extends UIBase {
  formationType = EFormationType.DEFAULT;
  spineName = 'xukongbuzhen3';
  spineNode!: Skeleton;

  override onLoad(): void {
    super.onLoad?.();
    this.on(FormationEvent.SET, (type) => {
      // The event comes for a save of whichever kind, so others are filtered out here.
      if (type === this.formationType) this.refreshRed();
    });
  }

  /** `cb` replaces the action of a tap. */
  override init({ formationParm, cb }: { formationParm?: FormationOptions; cb?: () => void } = {}): void {
    // Reads `formationType` at the tap, so a later `reset` also changes which formation opens.
    const open = () => gui.openLayer('lyFormationMain', { ...formationParm, formationType: this.formationType });
    fill(this, { btn: cb ?? open });
    this.reset(formationParm?.formationType ?? EFormationType.DEFAULT);
  }

  override reset(formationType = this.formationType): void {
    this.formationType = formationType;
    this.refreshRed();
  }

  refreshRed(): void {
    const { spineNode } = this;
    spineNode.node.active = formationMgr.checkRed(this.formationType);
    // The skeleton gets its path and animation only while it shows; a hidden one is left as it is.
    if (!spineNode.node.active) return;
    spineNode.path = `spine/guide/${this.spineName}`;
    spineNode.play('animation', true);
  }
}

/** The formation button of a mode's entry screen; call `init` on its `PfBtnFormation`. */
export const BtnFormation = ({ onPaper, ...place }: Place & { onPaper?: boolean }) => (
  <node name="pfBtnFormation" width={76} height={76} {...place}>
    <PfBtnFormation spineNode={ref('./spineNode', Skeleton)} />
    <node name="spineNode" scale={0.27} active={false}>
      <Skeleton />
    </node>
    <IconButton name="btn" icon="ui:icon-card-pick" tid="LYSMMAIN_3" onPaper={onPaper} />
  </node>
);
