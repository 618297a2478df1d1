import { EXlsName, gxls, rowsOf } from '@/game';
import { EventContract } from '@/core/events/eventContract';

declare module '@/config/tables' {
  interface Tables {
    lineupTeam: LineUpRow;
  }
}

/** A recommended team. */
export interface LineUpRow {
  id: number;
  txtDesc: number;
  cardid: [cards: number[]];
  shenQiid: [artifacts: number[]];
}

/** A resource and the screens where it can be obtained. */
export interface ResourceRow {
  id: number;
  itemId: number;
  /** One link, or a list of them. */
  linkId?: number | [links: number[]];
}

/** Reads the handbook's data from the tables. */
export class GlDataManager extends EventContract {
  getLineupTeamData(): LineUpRow[] {
    return rowsOf(EXlsName.LINEUP_TEAM);
  }
  getResourceData(): ResourceRow[] {
    return rowsOf(EXlsName.RESOURCE) as unknown as ResourceRow[];
  }
  getTxtDesc(id: number | undefined) {
    return gxls.getter.getByIdAndName(EXlsName.TXT_DESC, id);
  }
  getShenQiData(id: number) {
    return gxls.getter.getByIdAndName(EXlsName.SHEN_QI, id);
  }
  getGlobalItemData(id: number) {
    return gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
  }
  getLinkTableData(id: number) {
    return gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id) ?? { txtDesc: undefined };
  }
}

export const glDataMgr = new GlDataManager();
