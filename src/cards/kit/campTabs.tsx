import { Component, fill, type Node, part } from '@/ui';
import { Layout, type Place, ref, Sprite } from '@/ui/kit';
import { CampBtnTypes, CAMPTYPE } from '../cardTypes';

const BUTTON = 60;

export class CampTabsView extends Component {
  nSelect!: Node;
  /** Index of the chosen button. */
  index = 0;

  get camp(): CAMPTYPE {
    return CampBtnTypes[this.index];
  }

  /** `onChange` runs when the player chooses a camp. `only` lists the indexes of the buttons to show. */
  show(onChange: (camp: CAMPTYPE) => void, only?: readonly number[]): void {
    CampBtnTypes.forEach((camp, index) => {
      const choose = () => {
        this.select(index);
        onChange(camp);
      };
      fill(this, { [CAMPTYPE[camp]]: { show: only?.includes(index) ?? true, click: choose } });
    });
    this.select(0);
  }

  /** Moves the marker without calling back. */
  select(index: number): void {
    this.index = index in CampBtnTypes ? index : 0;
    this.nSelect.parent = part(this, CAMPTYPE[this.camp]);
    for (const camp of CampBtnTypes) part(this, `${CAMPTYPE[camp]}/icon`).scale = camp === this.camp ? 1.2 : 0.95;
  }

  /** Takes the dots by the camps' names, as `redForCamp` returns them. */
  setDots(dots: Readonly<Record<string, boolean>>): void {
    for (const camp of CampBtnTypes) fill(this, { [CAMPTYPE[camp]]: { dot: !!dots[CAMPTYPE[camp]] } });
  }
}

/** A row of round camp buttons, each named as its camp. The first, "NONE", stands for all camps. */
export const CampTabs = ({ gap = 12, ...place }: Place & { gap?: number }) => (
  <node name="btnCampParent" height={BUTTON} {...place}>
    <CampTabsView nSelect={ref('./NONE/nSelect')} />
    <Layout spacingX={gap} />
    {CampBtnTypes.map((camp) => (
      <node name={CAMPTYPE[camp]} width={BUTTON} height={BUTTON}>
        <node name="icon" width={BUTTON - 8} height={BUTTON - 8}>
          <Sprite frame={`ui:camp-${camp ? CAMPTYPE[camp].toLowerCase() : 'all'}`} />
        </node>
        {!camp && (
          <node name="nSelect" width={BUTTON + 20} height={BUTTON + 20}>
            <Sprite frame="ui:ring-gold" color="#d9a441" />
          </node>
        )}
      </node>
    ))}
  </node>
);
