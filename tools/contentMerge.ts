import { EXlsName } from '@/config/xlsName';
import type { TextTable, TextTables } from '@/core/text/textTables';
import { linkIdOf } from '@/shell/links/linkNames';
import type { LayerRow } from '@/shell/links/linkRows';
import {
  type AdditionSource,
  languagesOf,
  LINK_COLUMNS,
  type References,
  type TableSource,
  type TextSource,
} from '#content/table';

type Row = { id: number | string } & Record<string, unknown>;

export interface MergedContent {
  /** All tables in Chinese, then the cells that differ in other languages as tables of their own: "txtItem@en". */
  tables: Record<string, Record<string, unknown>>;
  texts: TextTables;
  /** The errors, each with its file and row. */
  problems: string[];
}

export interface ContentModule {
  /** The file name for error messages. */
  file: string;
  exports: Record<string, unknown>;
}

/** Puts the rows and texts of all content modules together and checks them. `toTraditional` derives the third language. */
export function mergeContent(
  modules: readonly ContentModule[],
  toTraditional: (text: string) => string,
): MergedContent {
  const merge = new Merge(toTraditional);
  const additions: [file: string, source: AdditionSource][] = [];
  for (const { file, exports } of modules) {
    try {
      for (const source of Object.values(exports).flat(Infinity) as (
        | Partial<TableSource | TextSource | AdditionSource>
        | undefined
      )[]) {
        if (source?.kind === 'table') merge.addTable(file, source as TableSource);
        else if (source?.kind === 'texts') merge.addTexts(file, source as TextSource);
        else if (source?.kind === 'additions') additions.push([file, source as AdditionSource]);
      }
    } catch (error) {
      merge.problems.push(`${file} is left out in part: ${String(error)}`);
    }
  }
  merge.reportDoubledIds();
  for (const [file, source] of additions) merge.addCells(file, source);
  merge.resolveLinks();
  merge.checkReferences();
  return merge;
}

class Merge implements MergedContent {
  tables: MergedContent['tables'] = {};
  texts: TextTables = { zh: {}, 'zh-tw': {}, en: {} };
  problems: string[] = [];

  /** Where each row and text comes from, for messages. */
  private readonly origins = new Map<string, string>();
  private readonly references = new Map<string, References>();
  /** The rows whose ids were taken, each with its table, its file and the row that has the id. */
  private readonly doubled: { name: string; file: string; row: Row; other: Row }[] = [];
  private readonly rowsAsWritten = new Map<string, Row>();

  constructor(private readonly toTraditional: (text: string) => string) {}

  addTable(file: string, { name, rows, references }: TableSource): void {
    this.references.set(name, { ...this.references.get(name), ...references });
    const table = (this.tables[name] ??= {});
    for (const row of rows as readonly Row[]) {
      const place = `${name} ${row.id}`;
      const other = this.rowsAsWritten.get(place);
      if (other) {
        this.doubled.push({ name, file, row, other });
        continue;
      }
      this.rowsAsWritten.set(place, row);
      this.origins.set(place, file);
      this.addRow(name, table, row, `${file}: ${place}`);
    }
  }

  /**
   * Names both rows of each doubled id, and the next number that no row has. Where one entry makes rows of several tables
   * with the same id, only the first that has a text is told.
   */
  reportDoubledIds(): void {
    const told = new Set<string>();
    const withTextsFirst = [...this.doubled].sort(
      (one, other) => Number(!!textIn(other.row)) - Number(!!textIn(one.row)),
    );
    for (const { name, file, row, other } of withTextsFirst) {
      if (told.has(`${file} ${row.id}`)) continue;
      told.add(`${file} ${row.id}`);
      const place = `${name} ${row.id}`;
      let free = Number(row.id);
      while (free in this.tables[name]!) free++;
      this.problems.push(
        `${file}: ${place} (${inShort(row)}) has the id of ${inShort(other)} in ${this.origins.get(place)}` +
          (Number.isNaN(free) ? '' : `; the next free one is ${free}`),
      );
    }
  }

  addCells(file: string, { name, rows }: AdditionSource): void {
    for (const { id, ...cells } of rows as readonly Row[]) {
      const row = this.tables[name]?.[id] as Row | undefined;
      if (!row) this.problems.push(`${file}: there is no ${name} ${id} to add to`);
      else
        for (const [column, cell] of Object.entries(cells))
          this.setCell(name, row, column, joinedCell(row[column], cell), `${file}: ${name} ${id} ${column}`);
    }
  }

  addTexts(file: string, { texts }: TextSource): void {
    for (const [key, text] of Object.entries(texts)) {
      const other = this.origins.get(`text ${key}`);
      if (other) {
        this.problems.push(`${file}: text ${key} is already in ${other}`);
        continue;
      }
      this.origins.set(`text ${key}`, file);
      const { zh, en } = this.translate(text, `${file}: text ${key}`);
      this.texts.zh[key] = zh as TextTable[string];
      this.texts.en[key] = en as TextTable[string];
      this.texts['zh-tw'][key] = mapTexts(zh, this.toTraditional) as TextTable[string];
    }
  }

  /** Replaces the names of links by their ids. */
  resolveLinks(): void {
    const layers = (this.tables[EXlsName.GLOBAL_LAYER] ?? {}) as Record<string, LayerRow | undefined>;
    for (const [name, rows] of Object.entries(this.tables)) {
      for (const row of Object.values(rows) as Row[]) {
        for (const column of LINK_COLUMNS) {
          if (!row[column] || typeof row[column] === 'number') continue;
          row[column] = mapTexts(row[column], (link) => {
            const id = linkIdOf(link, (layer) => layers[layer]);
            if (!id) this.problems.push(`${this.origins.get(`${name} ${row.id}`)}: ${name} ${row.id}: no link ${link}`);
            return id ?? 0;
          });
        }
      }
    }
  }

  /** Every id in a column that belongs to another table must be a row there. */
  checkReferences(): void {
    for (const [name, columns] of this.references) {
      for (const [column, target] of Object.entries(columns)) {
        const targets = [target].flat();
        for (const row of Object.values(this.tables[name]) as Row[]) {
          for (const id of idsIn(row[column])) {
            if (targets.some((table) => id in (this.tables[table!] ?? {}))) continue;
            this.problems.push(
              `${this.origins.get(`${name} ${row.id}`)}: ${name} ${row.id}: ${column} ${id} is not in ${targets.join(' or ')}`,
            );
          }
        }
      }
    }
  }

  private addRow(name: string, table: Record<string, unknown>, row: Row, where: string): void {
    const chinese: Row = { ...row };
    table[row.id] = chinese;
    for (const [column, cell] of Object.entries(row)) this.setCell(name, chinese, column, cell, `${where} ${column}`);
  }

  private setCell(name: string, row: Row, column: string, cell: unknown, where: string): void {
    row[column] = cell;
    if (typeof cell !== 'string' && typeof cell !== 'object') return;
    const { zh, en } = this.translate(cell, where);
    row[column] = zh;
    if (zh === en) return;
    this.addTranslation(`${name}@en`, row.id, column, en);
    const traditional = mapTexts(zh, this.toTraditional);
    if (JSON.stringify(traditional) !== JSON.stringify(zh))
      this.addTranslation(`${name}@zh-tw`, row.id, column, traditional);
  }

  private addTranslation(table: string, id: Row['id'], column: string, cell: unknown): void {
    const cells = ((this.tables[table] ??= {})[id] ??= {}) as Record<string, unknown>;
    cells[column] = cell;
  }

  /** The cell in both languages; the very same value when it holds no text to translate. */
  private translate(cell: unknown, where: string): { zh: unknown; en: unknown } {
    let translated = false;
    const zh = mapTexts(cell, (text) => {
      const languages = languagesOf(text);
      if (!languages) return text;
      translated = true;
      this.checkText(languages, where);
      return languages[0];
    });
    const english = (text: string) => {
      const languages = languagesOf(text);
      return languages ? withApostrophes(languages[1]) : text;
    };
    return { zh, en: translated ? mapTexts(cell, english) : zh };
  }

  private checkText([chinese, english]: [string, string], where: string): void {
    if (!chinese) this.problems.push(`${where}: no Chinese text`);
    if (!english) this.problems.push(`${where}: no English text`);
    if (placeholders(chinese) !== placeholders(english))
      this.problems.push(`${where}: the languages take different values`);
  }
}

/** The first text of a row, in English. */
function textIn(row: Row): string | undefined {
  let first: string | undefined;
  mapTexts(row, (text) => (first ??= languagesOf(text)?.[1]));
  return first;
}

/** What a reader recognises a row by in its list: its text, or else the beginning of its cells. */
function inShort(row: Row): string {
  const { id: _id, ...cells } = row;
  return (textIn(row) ?? JSON.stringify(cells)).slice(0, 60);
}

function joinedCell(cell: unknown, addition: unknown): unknown {
  if (!Array.isArray(cell) || !Array.isArray(addition)) return addition;
  return [...cell, ...addition.filter((entry) => !cell.some((other) => String(other) === String(entry)))];
}

/** Sets straight apostrophes as curly ones, except within tags, so that all screens show the same. */
const withApostrophes = (english: string): string => english.replace(/(?<=[a-z])'(?![^<]*>)/gi, '’');

/** The values that a text is filled with, by their positions. A language may put them in an order of its own. */
function placeholders(text: string): string {
  let next = 0;
  const values = [...text.matchAll(/%(?:(\d+)\$)?([\d.]*[sdfi])/g)];
  return values
    .map(([, place, kind]) => `${place ?? ++next}${kind}`)
    .sort()
    .join();
}

function mapTexts(cell: unknown, change: (text: string) => unknown): unknown {
  if (typeof cell === 'string') return change(cell);
  if (Array.isArray(cell)) return cell.map((part) => mapTexts(part, change));
  if (cell && typeof cell === 'object')
    return Object.fromEntries(Object.entries(cell).map(([key, part]) => [key, mapTexts(part, change)]));
  return cell;
}

/**
 * The row ids in a cell: the value, each element of a list, or the first value of each nested list. 0, -1 and an empty
 * string mean none.
 */
function idsIn(cell: unknown): (number | string)[] {
  const ids = Array.isArray(cell) ? cell.map((part) => (Array.isArray(part) ? part[0] : part)) : [cell];
  return ids.filter((id) => id && id !== -1);
}
