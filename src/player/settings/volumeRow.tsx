import { gaudio, gui } from '@/game';
import { Component, fill, part, PfSlider } from '@/ui';
import { IconButton, ink, NumberSlider, Panel, type Place, ref, Sprite, Text } from '@/ui/kit';
import { clamp } from '@/engine/math';

type Volume = 'musicVolume' | 'effectVolume';

const FULL = 100;
const STEP = 5;

class VolumeRowView extends Component {
  slider!: PfSlider;
  volume: Volume = 'musicVolume';

  private get percent(): number {
    return Math.round(gaudio[this.volume] * FULL);
  }

  override start(): void {
    gui.onhover(part(this, 'btnSub'), () => this.step(-STEP), true);
    gui.onhover(part(this, 'btnAdd'), () => this.step(STEP), true);
    this.step(0);
  }

  private step(change: number): void {
    this.set(this.percent + change);
    this.slider.init({ maxNum: FULL, defaule: this.percent, cb: () => this.set(this.slider.curNum) });
  }

  private set(percent: number): void {
    gaudio[this.volume] = clamp(percent, 0, FULL) / FULL;
    fill(this, { num: this.percent });
  }
}

/** Shows and sets one of the volumes of `gaudio`, which stores it. */
export const VolumeRow = ({ volume, tid, icon, ...place }: Place & { volume: Volume; tid: string; icon: string }) => (
  <Panel ground="inset" name={volume} width={560} height={132} {...place}>
    <VolumeRowView slider={ref('./pfSlider', PfSlider)} volume={volume} />
    <node left={24} y={34} width={36} height={36}>
      <Sprite frame={icon} color={ink.darkTitle} />
    </node>
    <Text tid={tid} left={72} y={34} align="left" bold color={ink.darkTitle} />
    <Text name="num" right={28} y={34} align="right" bold color={ink.dark} />
    <IconButton name="btnSub" icon="ui:sign-minus" x={-232} y={-24} scale={0.72} />
    <NumberSlider y={-24} width={380} />
    <IconButton name="btnAdd" icon="ui:sign-plus" x={232} y={-24} scale={0.72} />
  </Panel>
);
