import { Particles } from '@/engine/draw/particles';
import { PfPlayerModel } from '@/player/head/pfPlayerModel';
import { type Node, part, RichText, Skeleton, stopTweens, tween } from '@/ui';
import { isIdeographic } from '../script';

const TRAILS = ['yujian_lizi_1', 'yujian_lizi_2', 'yujian_lizi_3'];
const LINE_CHARACTERS = 9;

/** Breaks Chinese into lines of nine characters. Other texts are left to the label, which breaks between words. */
export function bubbleLines(text: string): string {
  if (!isIdeographic(text)) return text.replace(/[\r\n]+/g, ' ');
  return text.replace(/[\r\n]/g, '').replace(new RegExp(`.{${LINE_CHARACTERS}}(?=.)`, 'g'), '$&\n');
}

/** The look of the player's figure on the map: facing, walking animation and speech bubble. */
export class Avatar {
  isMoving = false;
  private readonly model: PfPlayerModel;
  private readonly bubble: Node;

  constructor(node: Node) {
    this.model = part(node, 'pfPlayerModel', PfPlayerModel);
    this.bubble = part(node, 'bubble');
  }

  /** Turns towards the sign of `dx`; 0 keeps the facing. */
  face(dx: number): void {
    if (dx) this.model.setValue({ dirX: Math.sign(dx) });
  }

  setMoving(isMoving: boolean): void {
    if (isMoving === this.isMoving) return;
    const figure = this.model.model.find('ride/target/actor')?.getComponent(Skeleton);
    if (!figure?.data) return;
    this.isMoving = isMoving;
    figure.play(isMoving ? 'Relax3|Relax2' : 'Relax4|Relax');
    for (const name of TRAILS)
      figure.node.childByName(name)?.getComponent(Particles)?.[isMoving ? 'restart' : 'stop']();
  }

  say(text: string): void {
    const { bubble } = this;
    bubble.active = true;
    const label = part(bubble, 'content/txt', RichText);
    label.text = bubbleLines(text);
    part(bubble, 'content').setSize(label.node.width + 40, label.node.height + 28);
    stopTweens(bubble);
    bubble.scale = 0;
    tween(bubble)
      .to(0.3, { scaleX: 1, scaleY: 1 })
      .delay(2)
      .to(0.3, { scaleX: 0, scaleY: 0 })
      .set({ active: false })
      .start();
  }
}
