import { EAudio, gaudio, gutil_char, gxls } from '@/game';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { tellGuide } from '@/shell/guide/tellGuide';
import { part, UIBase } from '@/ui';
import { treasureRow } from '../lingBao/lingBaoRules';
import { passiveText } from '../lingBao/lingBaoTexts';
import { artifactAttributes, artifactRow, skillTextOf } from '../shenQi/shenQiRules';
import { ShowcaseView } from './showcase';
import { headed, type TreasureKind } from './treasureLooks';
import type { Treasure } from './treasureRules';

export enum ESqLbUpLvType {
  LB = 0,
  SQ = 1,
}
export enum ESqLbUpType {
  LBUPSTAR = 0,
  SQUPSTAR = 1,
}

/** A treasure's records before and after, or an artifact's. */
type Records = Partial<Record<'oldLBInfo' | 'curLBInfo' | 'oldSQInfo' | 'curSQInfo', Treasure>>;

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySQLBUpLvResult: { type: ESqLbUpLvType; ext: Records };
    lySQLBUpStarResult: { type: ESqLbUpType; ext: Records };
  }
}

export interface Figures {
  rowOf(id: number): TreasureKind | undefined;
  attributes(record: Treasure): AttributeMap;
  power(record: Treasure): number;
  skill(record: Treasure): string;
}

const HEADING = '#e7b575';

const treasureFigures: Figures = {
  rowOf: treasureRow,
  attributes: (record) => gxls.getter.getLingBaoBaseAttr(record),
  power: (record) => gxls.getter.getLingBaoCe([record]),
  skill: (record) => headed(gutil_char('LYSQLBUPSTARRESULT_2'), HEADING, passiveText(record)),
};

const artifactFigures: Figures = {
  rowOf: artifactRow,
  attributes: artifactAttributes,
  power: (record) => gxls.getter.calcShenQiCE([record]),
  skill: (record) => headed(gutil_char('LYSQLBUPSTARRESULT_1'), HEADING, skillTextOf(record)?._desc ?? ''),
};

/** Base class of the result screens for a level-up and a star-up. */
export abstract class UpgradeResult extends UIBase {
  protected present(isArtifact: boolean, ext: Records): void {
    gaudio.effect(1, EAudio.TU_PO);
    const figures = isArtifact ? artifactFigures : treasureFigures;
    const [before, after] = isArtifact ? [ext.oldSQInfo, ext.curSQInfo] : [ext.oldLBInfo, ext.curLBInfo];
    const row = after && figures.rowOf(after.id);
    if (!before || !after || !row) return;
    part(this, 'showcase', ShowcaseView).show(row, after);
    this.compare(figures, before, after);
  }

  protected abstract compare(figures: Figures, before: Treasure, after: Treasure): void;

  override onDialogUiIn(): void {
    tellGuide(this.node.name);
  }
}
