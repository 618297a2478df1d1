import { registerAccessor, TableAccessor } from '../accessor';
import { EXlsName } from '../xlsName';

/** Links, by the server routes that belong to them. */
export class LinkTable extends TableAccessor {
  /** The first link whose piece of route is part of this one; 0 when there is none. */
  getInfoByRoute(route: string): number {
    const groups = Object.entries(this.xlsMethod.getTempConfigByName(EXlsName.TEMP_LINK_TABLE_ROUTE) ?? {});
    return Number(groups.find(([piece]) => route.includes(piece))?.[1][0].id ?? 0);
  }
}

registerAccessor('LinkTable', LinkTable);

declare module '../accessor' {
  interface Accessors extends LinkTable {}
}
