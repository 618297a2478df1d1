import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref, type PrefabChildren } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import type { HelpInfo } from '@/ui/frame/dialogs/lyHelp';
import { gui } from '@/ui/frame/gui';
import { SignButton } from '../buttons/button';
import { ink, outlined, size } from '../ink';
import type { Place } from '../place';
import { Emblem, type EmblemProps } from '../scenery/emblem';
import { Enter } from '../scenery/motion';
import { Rich, Title } from '../text/text';
import { Countdown, CountdownView, type CountdownOptions } from './countdown';

export interface ActivityInfo extends CountdownOptions {
  /** Title and text replace those of the prefab when they are given. */
  title?: string;
  text?: string;
  /** Server time in milliseconds. Without it there is no countdown. */
  endTs?: number;
  /** The rules that the help button opens. Without them, the button is hidden. */
  rules?: HelpInfo;
}

export class ActivityHeaderView extends Component {
  title!: Label;
  text!: Label;
  countdown!: CountdownView;
  btnRules!: Node;

  show({ title, text, endTs, rules, ...countdown }: ActivityInfo): void {
    if (title !== undefined) this.title.text = title;
    if (text !== undefined) this.text.text = text;
    this.countdown.node.active = endTs !== undefined;
    if (endTs !== undefined) this.countdown.until(endTs, countdown);
    this.btnRules.active = !!rules;
    if (rules) gui.onclick(this.btnRules, () => gui.openLayer('lyHelp', rules), true);
  }
}

interface ActivityHeaderProps extends Place, Pick<EmblemProps, 'art' | 'color' | 'ring'> {
  /** The key of the title. */
  tid?: string;
  /** Shown in the emblem's place, such as a card's figure. */
  children?: PrefabChildren;
}

/** The top of an activity page: title, a short text, the time left and the rules, beside an emblem or a figure. */
export const ActivityHeader = ({ tid, art, color, ring = 'petals', children, ...place }: ActivityHeaderProps) => (
  <node name="header" width={720} height={320} {...place}>
    <ActivityHeaderView
      title={ref('./words/title', Label)}
      text={ref('./words/text', Label)}
      countdown={ref('./words/countdown', CountdownView)}
      btnRules={ref('./btnRules')}
    />
    <node name="hero" x={190}>
      <Enter from="pop" />
      <Emblem art={art} color={color} ring={ring} width={290}>
        {children}
      </Emblem>
    </node>
    <node name="words" x={-324}>
      <Enter from="left" />
      <node x={130} y={-10} width={760} height={460} opacity={140}>
        <Sprite frame="ui:shadow" />
      </node>
      <node anchorX={0} x={-24} y={84} width={440} height={100} opacity={215}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <Title name="title" tid={tid} align="left" size={size.title} y={84} width={350} height={76} />
      <Rich name="text" align="left" verticalAlign="top" size={24} y={-26} width={360} height={104} {...outlined} />
      <Countdown anchorX={0} y={-108} color={ink.gold} active={false} {...outlined} />
    </node>
    <SignButton name="btnRules" sign="help" top={0} right={8} active={false} />
  </node>
);
