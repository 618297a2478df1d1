/*
 * Connects the two side forms with the stored sides of the test battle. Opening shows what is
 * stored, and starting reads both forms, stores them, closes the layer and emits the event for a
 * new fight. Clearing changes the boxes but not the storage.
 */
import { gui } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { testCardsOf, testRoleOf } from '@/battle/flow/local/testFightSetup';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { fightDirector, PlayMode } from '@/battle/stage/fightDirector';
import type { SideForm } from './sideForm';
import { plainRole, SIDES, storeDefaultSides, storeSide } from './testSides';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFightTest: void;
  }
}

/** Edits the two sides of the test battle and starts it again. */
export class LyFightTest extends UIBase {
  content!: Node;
  forms: SideForm[] = [];

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'DEBUG_FIGHT' });
    // Comes before the loop, which reads the stored cards and roles of both sides.
    storeDefaultSides();
    for (const side of SIDES) this.forms[side]!.show(testCardsOf(side), testRoleOf(side));
    fill(this, {
      btn_fight: () => this.fight(),
      btn_clear: () => this.forms.forEach((form) => form.show([], plainRole())),
      btn_cancle: () => gui.closeLayer(this),
    });
  }

  override onClose(): void {
    fightDirector.mode = PlayMode.AUTO;
  }

  private fight(): void {
    for (const index of SIDES) {
      const side = this.forms[index]!.read('DEBUG_EMPTY_SIDE');
      // The form has already shown a tip, so the layer just stays open for corrections.
      if (!side) return;
      storeSide(index, side);
    }
    gui.closeLayer(this);
    this.emit(FightEvent.TEST_RE_FIGHT);
  }
}
