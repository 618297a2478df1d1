import { colorStr, convertNum, gxls, sprintf_g } from '@/game';
import { Component, fill } from '@/ui';
import { FormationLength } from '@/cards/formation/formationTypes';

/** The role's four main attributes, each followed by the share that one card of a formation gets. */
export class PfXLAttr extends Component {
  /** Takes the values by attribute id. */
  refresh(values: Record<number, number | undefined>): void {
    this.node.children.forEach((cell, index) => {
      const id = index + 1;
      const value = values[id] ?? 0;
      const share = colorStr(`(${convertNum(Math.ceil(value / FormationLength))})`, '#f7db87');
      fill(cell, {
        icon: { frame: `ui:attr-${gxls.getter.getAttrNameById(id)}` },
        txt: sprintf_g('LYXLMAIN_7', gxls.getter.getAttrNameById(id, 'name'), ` ${convertNum(value)} ${share}`),
      });
    });
  }
}
