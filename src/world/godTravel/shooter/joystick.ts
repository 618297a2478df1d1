import type { NodeTouch } from '@/engine/input/touch';
import type { Point } from '@/engine/math';
import { Component, type Node, UIBase } from '@/ui';
import type { PfSYPlayer } from './actors/pfSYPlayer';
import { sqCreatePlayerData } from './syParser';

const ARROW_LENGTH = 150;
/** The knob reaches this share of the control's radius, where the pull is at its strongest. */
const KNOB_REACH = 1 / Math.sqrt(3);

export interface Pull {
  /** The arrow's angle in degrees, which is opposite to the pull. */
  angle: number;
  /** The direction, of length 1. */
  vec: Point;
  /** The strength, from 0 to 1. */
  speedScale: number;
}

/** The control, which appears under the finger. */
export class PfSYJoystickNode extends Component {
  knob!: Node;
  /** A streak whose width shows the pull. Its anchor is at its right end. */
  arrow!: Node;

  onTouchStart({ location }: NodeTouch): void {
    this.node.worldPosition = location;
    this.node.active = true;
  }

  onTouchMove({ location }: NodeTouch): void {
    const { x, y } = this.node.toLocal(location);
    const reach = (this.node.width / 2) * KNOB_REACH;
    const length = Math.hypot(x, y);
    const share = Math.min(1, reach / length);
    this.knob.setPosition(x * share, y * share);
    this.arrow.width = ARROW_LENGTH * Math.min(1, length / reach);
    this.arrow.angle = (Math.atan2(y, x) * 180) / Math.PI - 180;
  }

  onTouchEnd(): void {
    this.arrow.width = 0;
    this.knob.setPosition(0, 0);
    this.node.active = false;
  }

  /** Returns undefined while the knob is at the centre. */
  returnArrowAngle(): Pull | undefined {
    const { x, y } = this.knob;
    const length = Math.hypot(x, y);
    if (!length) return undefined;
    return {
      angle: this.arrow.angle,
      vec: { x: x / length, y: y / length },
      speedScale: this.arrow.width / ARROW_LENGTH,
    };
  }
}

/** Receives the touches on the field, and steers the player's figure while one is held. */
export class PfSYJoystick extends UIBase {
  player!: PfSYPlayer;
  joystick!: PfSYJoystickNode;
  /** Markers on the figure: a light while it is steered, and a pointer while it is pulled. */
  light!: Node;
  dir!: Node;

  /** Units a frame at the strongest pull. */
  private readonly moveSpeed = sqCreatePlayerData().joystickSpeed;
  /** The finger that steers. Further ones are ignored. */
  private fingerId: number | undefined;

  override onInit(): void {
    const isSteering = ({ finger }: NodeTouch) => finger.id === this.fingerId;
    const end = (touch: NodeTouch) => void (isSteering(touch) && this.letGo());
    this.node.on('touch-start', this.takeHold, this);
    this.node.on('touch-move', (touch) => void (isSteering(touch) && this.joystick.onTouchMove(touch)));
    this.node.on('touch-end', end);
    this.node.on('touch-cancel', end);
  }

  /** A layer that covers the field takes the finger away. */
  override onDisable(): void {
    this.letGo();
  }

  override update(): void {
    this.thingMove();
  }

  private takeHold(touch: NodeTouch): void {
    if (this.fingerId !== undefined) return;
    this.fingerId = touch.finger.id;
    this.player.aiTreeNodeData.moving = this.light.active = true;
    this.joystick.onTouchStart(touch);
  }

  private letGo(): void {
    this.fingerId = undefined;
    this.player.aiTreeNodeData.moving = this.light.active = this.dir.active = false;
    this.joystick.onTouchEnd();
  }

  private thingMove(): void {
    const pull = this.joystick.returnArrowAngle();
    if (!pull) return;
    const figure = this.player.node;
    const step = this.moveSpeed * pull.speedScale;
    figure.setPosition(figure.x + pull.vec.x * step, figure.y + pull.vec.y * step);
    this.dir.active = true;
    this.dir.angle = pull.angle - 90;
  }
}
