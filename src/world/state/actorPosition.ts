import { gd, gnet } from '@/game';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { WanJieProto } from '../worldProto';
import { isSameCell } from '../worldRules';
import type { Cell, WorldPlace } from '../worldTypes';

const REPORT_EVERY_MS = 5000;
const STORE_EVERY_MS = 500;

/** Where the player's figure stands. A walk is stored on the device twice a second and reported every five seconds. */
export class ActorPosition {
  worldId = -1;
  cell: Cell | undefined;
  /** The server times from which an unsaved move is stored or reported. */
  private storeTs = 0;
  private reportTs = 0;
  private isStored = true;
  private isReported = true;

  /** Starts at the server's place, or at the cell stored on this device if that lies in the same world. */
  restore(server: WorldPlace): void {
    const { x, y, worldId } = gd.user.get<Partial<WorldPlace>>(LOCALSTORAGE_KEYS.ACTOR_POS, server);
    const isUsable = worldId === server.worldId && typeof x === 'number' && typeof y === 'number';
    this.worldId = server.worldId;
    this.cell = isUsable ? { x, y } : { x: server.x, y: server.y };
    this.storeTs = gd.sysTs + STORE_EVERY_MS;
    this.reportTs = gd.sysTs + REPORT_EVERY_MS;
  }

  /** Saves the new place at once. */
  jump({ x, y, worldId }: WorldPlace): void {
    this.worldId = worldId;
    this.cell = { x, y };
    this.store();
    this.report();
  }

  /** Runs every frame, so that the last cell of a walk is saved too. */
  follow(cell: Cell): void {
    if (!isSameCell(this.cell, cell)) {
      this.cell = { x: cell.x, y: cell.y };
      this.isStored = this.isReported = false;
    }
    if (!this.isStored && gd.sysTs >= this.storeTs) this.store();
    if (!this.isReported && gd.sysTs >= this.reportTs) this.report();
  }

  private store(): void {
    gd.user.set(LOCALSTORAGE_KEYS.ACTOR_POS, { ...this.cell, worldId: this.worldId });
    this.isStored = true;
    this.storeTs = gd.sysTs + STORE_EVERY_MS;
  }

  private report(): void {
    gnet.send(WanJieProto.SET_CUR_POS, { ...this.cell, worldId: this.worldId });
    this.isReported = true;
    this.reportTs = gd.sysTs + REPORT_EVERY_MS;
  }
}
