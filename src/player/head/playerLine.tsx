import { convertNum } from '@/game';
import { Component, fill } from '@/ui';
import { ink, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { type HeadInfo, PfHeadInfo } from './pfHeadInfo';
import { type HeadOptions, PlayerHead } from './playerHead';

/** The data that a line shows. A `Profile` can be passed as it is. */
export interface PlayerLineInfo extends HeadInfo {
  name?: string;
  lv?: number;
  ce?: number;
  /** Replaces the power in the second row, for example with a sect's name. */
  note?: string;
}

export class PlayerLineView extends Component {
  head!: PfHeadInfo;

  /** Without a player it shows the placeholder head, as for a vacant rank. */
  show(player?: PlayerLineInfo | null): void {
    const { name = '', lv = 0, ce = 0, note } = player ?? {};
    this.head.init(player ?? null);
    fill(this, {
      name,
      level: { show: lv > 0, text: lv },
      power: note === undefined && ce > 0,
      'power/ce': convertNum(ce),
      note: note ?? '',
    });
  }
}

/** A player's head and level beside their name and power. A tap on the head opens the profile. */
export function PlayerLine({
  width = 360,
  onPaper = false,
  canTouch = true,
  formationType,
  ...place
}: Place & HeadOptions & { onPaper?: boolean }) {
  const text = { align: 'left', left: 108, width: width - 108 } as const;
  return (
    <node name="player" width={width} height={100} {...place}>
      <PlayerLineView head={ref('./pfHeadInfo', PfHeadInfo)} />
      <PlayerHead left={0} scale={0.8} canTouch={canTouch} formationType={formationType} />
      <node name="level" left={58} bottom={4} width={44} height={26}>
        <Sprite frame={onPaper ? 'ui:tip' : 'ui:money'} />
        <Text name="txt" size={size.note} color={ink.gold} width={40} height={26} />
      </node>
      <Text name="name" {...text} y={19} height={36} bold color={onPaper ? ink.dark : ink.text} />
      <Text name="note" {...text} y={-19} height={30} size={size.small} color={onPaper ? ink.darkFaint : ink.faint} />
      <node name="power" left={108} y={-19} width={width - 108} height={30}>
        <node left={0} width={26} height={26}>
          <Sprite frame="ui:icon-swords-emblem" color={onPaper ? ink.darkTitle : '#ffffff'} />
        </node>
        <Text name="ce" align="left" left={32} size={size.small} color={onPaper ? ink.darkTitle : ink.gold} />
      </node>
    </node>
  );
}
