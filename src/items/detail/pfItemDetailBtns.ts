import { gui } from '@/game';
import { copyNode, type Node, PfBtn, setNodeRedPoint, UIBase } from '@/ui';

/** Something that can be done with an item. */
export interface DetailButton {
  txt: string;
  cb(): void;
  /** "btn" and its number when left out. */
  btnName?: string;
  active?: boolean;
  /** 0 for the main action, another number for the others. */
  btnI?: number;
  redTag?: boolean;
}

/** The buttons at the foot of an item's details. */
export class PfItemDetailBtns extends UIBase {
  /** The node that the buttons are cloned from. */
  template!: Node;

  override init(buttons: readonly DetailButton[]): void {
    this.template.active = false;
    buttons.forEach(({ txt, cb, btnName, active = true, btnI = 0, redTag = false }, index) => {
      const button = copyNode(this.template);
      button.name = btnName ?? `btn${index}`;
      this.node.addChild(button);
      button.getComponent(PfBtn)!.reset({ str: txt, type: btnI ? 1 : 0 });
      button.active = active;
      gui.onclick(button, cb, true);
      if (redTag) setNodeRedPoint(button, true);
    });
  }
}
