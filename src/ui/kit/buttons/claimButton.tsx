import { EReceiveStatus } from '@/core/constants/gameCodes';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { gui } from '@/ui/frame/gui';
import { TextButton } from './button';
import { ink, size } from '../ink';
import { Badge } from '../marks/marks';
import type { Place } from '../place';
import { Text } from '../text/text';

export interface Claim {
  status: EReceiveStatus;
  onClaim: () => void;
  /** Opens the screen where the task is done. Without it, an unfinished task shows a grey button that does nothing. */
  onGo?: () => void;
}

export class ClaimButtonView extends Component {
  btnGo!: Node;
  btnClaim!: Node;
  unfinished!: Node;
  received!: Node;

  show({ status, onClaim, onGo }: Claim): void {
    const isOpen = status === EReceiveStatus.UNFINISHED;
    this.btnGo.active = isOpen && !!onGo;
    this.unfinished.active = isOpen && !onGo;
    this.btnClaim.active = status === EReceiveStatus.FINISHED;
    this.received.active = status === EReceiveStatus.RECEIVED;
    gui.onclick(this.btnGo, () => onGo?.(), true);
    gui.onclick(this.btnClaim, () => onClaim(), true);
  }
}

/** A slanted red stamp that takes the place of a button: "Claimed", "Sold out". Over a picture, use `filled`. */
export const Stamp = ({ tid, filled = false, ...place }: Place & { tid: string; filled?: boolean }) => (
  <node name="stamp" width={132} height={52} angle={8} {...place}>
    <Sprite frame={filled ? 'ui:stamp-filled' : 'ui:stamp'} />
    <Text
      name="txt"
      tid={tid}
      size={size.body}
      bold
      color={filled ? ink.text : ink.stamp}
      width={108}
      height={38}
      y={1}
    />
  </node>
);

interface ClaimButtonProps extends Place {
  /** Text keys, where a screen has its own wording. */
  goTid?: string;
  claimTid?: string;
}

/** A reward's button. `ClaimButtonView.show` sets its state: go, claim or claimed. */
export const ClaimButton = ({
  goTid = 'sameless_46',
  claimTid = 'sameless_2',
  width = 140,
  ...place
}: ClaimButtonProps) => (
  <node name="claim" width={width} height={56} {...place}>
    <ClaimButtonView
      btnGo={ref('./btnGo')}
      btnClaim={ref('./btnClaim')}
      unfinished={ref('./unfinished')}
      received={ref('./received')}
    />
    <TextButton small name="btnGo" tid={goTid} metal="jade" width={width} height={56} active={false} />
    <TextButton small name="unfinished" tid="sameless_110" metal="off" width={width} height={56} active={false} />
    <TextButton small name="btnClaim" tid={claimTid} width={width} height={56} active={false}>
      <Badge right={-2} top={-6} />
    </TextButton>
    <Stamp name="received" tid="sameless_1" active={false} />
  </node>
);
