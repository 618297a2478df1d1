import { convertSecondToTime6, gd } from '@/game';
import { Component, type Label, type Sprite as SpriteView } from '@/ui';
import { Enter, full, ink, Label as TextLabel, Panel, type PrefabChildren, ref, Sprite, Text } from '@/ui/kit';
import { DanXueXunBaoMgr } from '../danXueXunBaoMgr';

/** The number of the page's picture, from 1. */
export interface StyleParams {
  type?: number;
}

/** The frame of the pages at the cave's mouth: a picture and the time that is left. */
export class PfDXXBStyle extends Component {
  timeL!: Label;
  titleSp!: SpriteView;

  private _ts1s = 0;

  init({ type = 1 }: StyleParams = {}): void {
    this.titleSp.frame = `hunt:title-${type}`;
    this.showTime();
  }

  override update(dt: number): void {
    this._ts1s += dt;
    if (this._ts1s <= 1) return;
    this._ts1s -= 1;
    this.showTime();
  }

  private showTime(): void {
    const { endTs } = DanXueXunBaoMgr.time;
    if (endTs) this.timeL.text = convertSecondToTime6(Math.floor(Math.max(0, endTs - gd.sysTs) / 1000));
  }
}

const HEADER = 296;

/** The children lie in a panel below the picture. */
export const HuntStyle = ({ children }: { children: PrefabChildren }) => (
  <node name="pfDXXBStyle" {...full}>
    <PfDXXBStyle timeL={ref('./clock/timeL', TextLabel)} titleSp={ref('./title', Sprite)} />
    <node name="title" top={0} width={400} height={250}>
      <Enter from="pop" />
      <Sprite />
    </node>
    <Panel name="clock" ground="soft" top={240} width={280} height={46}>
      <Text name="timeL" color={ink.gold} width={250} height={36} />
    </Panel>
    <Panel name="sv" top={HEADER} bottom={12} left={16} right={16}>
      <Enter delay={0.1} />
      {children}
    </Panel>
  </node>
);
