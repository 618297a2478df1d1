import { registerAccessor, TableAccessor } from '../accessor';
import { EXlsName } from '../xlsName';

/** Links, by the server routes that belong to them. */
export class LinkTable extends TableAccessor {
  /** The id of the first link whose route fragment occurs in `route`, or 0 if none does. */
  getInfoByRoute(route: string): number {
    const groups = Object.entries(this.xlsMethod.getTempConfigByName(EXlsName.TEMP_LINK_TABLE_ROUTE) ?? {});
    return Number(groups.find(([piece]) => route.includes(piece))?.[1][0].id ?? 0);
  }
}

registerAccessor('LinkTable', LinkTable);

declare module '../accessor' {
  interface Accessors extends LinkTable {}
}
