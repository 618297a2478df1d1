import { gd } from '@/core/data/gd';
import { convertSecondToTime5 } from '@/core/text/durations';
import { gutil_char } from '@/core/text/gutil';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import type { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { Layout } from '@/engine/widgets/layout';
import { CompCountDown } from '@/ui/controls/labels/compCountDown';
import { ink, size } from '../ink';
import type { Place } from '../place';

export interface CountdownOptions {
  /** Rich text with "%s" where the time goes. */
  template?: string;
  /** Formats the seconds that are left. The default gives days and hours, and a clock on the last day. */
  format?: (seconds: number) => string;
  /** Shown after the end; by default "The event is over". */
  ended?: string;
  /** Called once for each end time, also for one that has already passed. */
  onEnd?: () => void;
}

export class CountdownView extends Component {
  label!: Label;
  timer!: CompCountDown;

  private _reportedTs = -1;
  private _onEnd: (() => void) | undefined;

  /** Counts down to a server time in milliseconds, replacing any earlier countdown. */
  until(endTs: number, { template, format = convertSecondToTime5, ended, onEnd }: CountdownOptions = {}): void {
    this._onEnd = onEnd;
    if (endTs > gd.sysTs) this.unschedule(this._report);
    const finish = () => {
      this.label.text = ended ?? gutil_char('sameless_178');
      // A screen that redraws in `onEnd` passes the same time again, and must not loop.
      if (this._reportedTs !== endTs) this.scheduleOnce(this._report);
      this._reportedTs = endTs;
    };
    this.timer.init(endTs, finish, template, format);
  }

  private _report(): void {
    this._onEnd?.();
  }
}

interface CountdownProps extends Place {
  text?: string;
  color?: string;
  /** Before a picture: `<Countdown {...outlined} … />`. */
  outline?: number;
  outlineColor?: string;
}

/** An hourglass and the time that is left; start it with `CountdownView.until`. It is as wide as its text. */
export const Countdown = ({
  text = '',
  color = ink.text,
  outline = 0,
  outlineColor = ink.rim,
  ...place
}: CountdownProps) => (
  <node name="countdown" height={32} {...place}>
    <CountdownView label={ref('./time', RichText)} timer={ref('./time', CompCountDown)} />
    <Layout spacingX={6} />
    <node name="icon" width={26} height={26}>
      <Sprite frame="ui:sign-time" />
    </node>
    <node name="time">
      <RichText text={text} size={size.small} color={color} outline={outline} outlineColor={outlineColor} />
      <CompCountDown />
    </node>
  </node>
);
