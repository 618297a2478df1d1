import { EXlsName, gxls } from '@/game';
import { type Node, type Skeleton, tween, UIBase } from '@/ui';

const GUILD_MERCHANT = 'spine/shangHui/shangdian';
const FADE_IN = 0.5;

/** The figure behind the counter, and its greeting. */
export class Merchant extends UIBase {
  figure!: Skeleton;
  speech!: Node;

  /** Shows a world NPC, or the guild's own merchant. */
  playAction(npcId?: number): void {
    const portrait = npcId && gxls.getter.getByIdAndName(EXlsName.CARD_NPC, npcId)?.cardSprite;
    const { figure, speech } = this;
    speech.active = false;
    this.load(portrait ? `spine/liHui/${String(portrait)}` : GUILD_MERCHANT, 'skeleton', null, (_error, data) => {
      figure.data = data;
      figure.play('Relax', true);
      figure.node.opacity = 0;
      tween(figure.node).to(FADE_IN, { opacity: 255 }).start();
      speech.active = true;
    });
  }
}
