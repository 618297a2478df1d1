import { EMgr, EXlsName, gui, IManager, rowsOf } from '@/game';
import { GM_PROTO } from './gmCommands';

declare module '@/core/registry' {
  interface Managers {
    gm: GMManager;
  }
}

export interface GmItem {
  id: number;
  name: string;
  desc: string;
  /** The hint of each argument; empty where the row has none. */
  tips: string[];
}

/** The server's commands for test accounts. Unlike a `*Mgr.ts` file, this one loads only with its layer. */
export class GMManager extends IManager {
  constructor() {
    super(EMgr.GM);
    this.onSuccess(GM_PROTO.SEND_COMMAND, () => gui.showTips('ok'));
  }

  getItems(): GmItem[] {
    return rowsOf(EXlsName.GM).map((row) => ({
      id: row.id,
      name: row.name,
      desc: row._des,
      tips: [row._val1Tip, row._val2Tip, row._val3Tip, row._val4Tip].slice(0, row.res).map((tip) => tip ?? ''),
    }));
  }
}

export const gmManager = new GMManager();
