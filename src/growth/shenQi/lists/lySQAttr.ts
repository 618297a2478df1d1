import { gui } from '@/game';
import { AttrListView, createDialog, type ETileListView, fill, part, type TileNode, UIBase } from '@/ui';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gainLines, nameWithLevel } from '../../treasures/treasureLooks';
import type { Treasure } from '../../treasures/treasureRules';
import { shenQiMgr } from '../shenQiMgr';
import { artifactRow, skillTextOf } from '../shenQiRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySQAttr: void;
  }
}

const MOST_WIDTH = 108;

/** Cuts a text that reaches the width of a row, in which a wide character counts twice. Markup is dropped first. */
export function shortened(richText: string): string {
  const text = richText.replace(/<[^>]*>/g, '');
  let width = 0;
  const end = text.split('').findIndex((char) => (width += char.charCodeAt(0) > 255 ? 2 : 1) >= MOST_WIDTH);
  return end < 0 ? text : `${text.slice(0, end - 1)}...`;
}

/** Shows the combined attributes of all owned artifacts, and the skill of each. */
export class LySQAttr extends UIBase {
  list!: ETileListView<Treasure>;

  override init(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYSQATTR_0' });
    part(this, 'attrs', AttrListView).show(gainLines(shenQiMgr.activBase()));
    this.list.setRows(shenQiMgr.list, this.drawArtifact);
  }

  private drawArtifact(cell: TileNode, artifact: Treasure): void {
    const row = artifactRow(artifact.id)!;
    const cb = () => gui.openLayer('lySkillDetail', { type: ESkillDetailType.ARTIFACT_NOW, ext: artifact });
    setItemInfo({ item: part(cell, 'pfItem'), id: row.fragmentId, ext: artifact, star: artifact.star, cb });
    fill(cell, { lName: nameWithLevel(row, artifact.lv), eDesc: shortened(skillTextOf(artifact)?._desc ?? '') });
  }
}
