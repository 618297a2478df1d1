/*
 * Shows the server's commands as a menu and sends the chosen one. Choosing a title runs `select`,
 * which prepares the argument boxes and ties the send button to that command.
 */
import { gnet } from '@/game';
import { createDialog, type EditBox, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { showTitles } from '@/startup/titleList';
import { GM_PROTO } from './gmCommands';
import { type GmItem, gmManager } from './gmManager';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGMMain: void;
  }
}

/** Picks a command of the server, takes its arguments and sends it. */
export class LyGMMain extends UIBase {
  content!: Node;
  svMenu!: ETileListView<GmItem>;
  ebArr: EditBox[] = [];

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'DEBUG_GM' });
    showTitles(
      this.svMenu,
      gmManager.getItems(),
      ({ name }) => name,
      (item) => this.select(item),
    );
  }

  private select({ id, desc, tips }: GmItem): void {
    // A command with two tips shows the first two boxes; texts typed for the former command are
    // cleared.
    this.ebArr.forEach((box, index) => {
      box.node.active = index < tips.length;
      box.text = '';
      box.placeholder = tips[index] ?? '';
    });
    const send = () => {
      // Texts are read on the tap and sent as strings. Hidden boxes are cut off, so a command
      // without arguments sends an empty list.
      gnet.send(GM_PROTO.SEND_COMMAND, { type: id, res: this.ebArr.slice(0, tips.length).map(({ text }) => text) });
    };
    fill(this, { lbDesc: desc, btnSend: send });
  }
}
