import { EXlsName, gui, gxls } from '@/game';
import { Component, fill, type Node, tween } from '@/ui';
import { Atlas } from '@/core/constants/assetNames';
import type { Grown } from '../../attributes/growthOptions';

interface Slot {
  node: Node;
  skillId: number;
  /** The round, counted from 1, in which the skill was last used. */
  usedIn?: number;
}

/** The kind of `lySkillDetail` for an artifact's skill. */
const ARTIFACT_SKILL = 2;

/** A side's artifact skills, each with the rounds until it is used again. */
export class ArtifactRow extends Component {
  private _slots: Slot[] = [];

  show(artifacts: readonly Grown[]): void {
    const { getter } = gxls;
    this._slots = this.node.children.flatMap((node, index) => {
      const artifact = artifacts[index];
      const skillId = getter.getByIdAndName(EXlsName.SHEN_QI, artifact?.id)?.equipSkill;
      const text = getter.getByIdAndName(EXlsName.TXT_SKILL, getter.parseSkillBase(skillId ?? 0)?.txtSkill);
      node.active = !!text;
      if (!artifact || !skillId || !text) return [];
      const click = () => gui.openLayer('lySkillDetail', { type: ARTIFACT_SKILL, id: text.id, ext: artifact });
      fill(node, { '.': { frame: `${Atlas.SKILL}:${text.icon}`, click }, mask: false });
      return [{ node, skillId }];
    });
  }

  /** For a resumed battle: `roundIdxOf` gives the index of the round in which a skill was last used. */
  restore(roundIdxOf: (skillId: number) => number | undefined): void {
    for (const slot of this._slots) {
      const roundIdx = roundIdxOf(slot.skillId);
      if (roundIdx !== undefined) slot.usedIn = roundIdx + 1;
    }
  }

  restart(skillId: number, round: number): void {
    const slot = this._slots.find((each) => each.skillId === skillId);
    if (!slot || slot.usedIn === round) return;
    slot.usedIn = round;
    this.showCounts(round);
    tween(slot.node).to(0.12, { scale: 1.4 }).to(0.3, { scale: 1 }).start();
  }

  showCounts(round: number): void {
    const rotation = gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)?.shenQiNum ?? 0;
    for (const { node, usedIn } of this._slots) {
      const count = usedIn === undefined ? 0 : usedIn + rotation - round;
      fill(node, { mask: count > 0, num: count });
    }
  }
}
