/*
 * Converts between the text boxes of one side and the cards and role of a test battle. `show`
 * writes the boxes and `read` checks them and builds the side. The command line works through
 * these two: loading ends in `show` or changes single boxes, and saving a number stores what
 * `read` returns. Formations lie in storage under a common prefix and their number.
 */
import { gd, gui } from '@/game';
import { Component, EditBox, fill, type Node, part } from '@/ui';
import { TestFightKeys, type TestLineUpCard, type TestRole } from '@/battle/flow/local/testFightSetup';
import { deviceStorage } from '@/core/data/deviceStorage';
import { parseJson } from '@/core/data/json';
import { plainRole, type TestSide } from './testSides';

export const POSITIONS = [1, 2, 3, 4, 5, 6];
/**
 * The order is that of the boxes in a row; `show`, `read` and `setInfoByKey` rely on it, with the
 * id first.
 */
export const CARD_BOXES = ['id', 'lv', 'star', 'skill'];
/**
 * Loading and saving must use the same prefix, or stored formations are no longer found.
 */
const CACHE = '缓存阵容-';

const boxesOf = (row: Node) => row.getComponentsInChildren(EditBox);
const textsOf = (row: Node) => boxesOf(row).map(({ text }) => text.trim());
/**
 * Boxes without a value are emptied, so nothing of the former content stays behind.
 */
const write = (row: Node, values: readonly (string | number | undefined)[]) =>
  boxesOf(row).forEach((box, index) => (box.text = String(values[index] ?? '')));

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The boxes of one side of the test battle, with a command line that loads and saves numbered formations. */
export class SideForm extends Component {
  private get cardRows(): Node[] {
    return POSITIONS.map((pos) => part(this, `card-00${pos}`));
  }

  override onLoad(): void {
    const run = (command: (text: string) => void) => () => {
      const text = part(this, 'lbId', EditBox).text.trim();
      // An empty line has to stop here, because Number('') is 0 and would pass for formation 0.
      if (text) command(text);
    };
    fill(this, { load: run((text) => this.loadText(text)), save: run((text) => this.saveText(text)) });
  }

  /** Without a role, the role's boxes keep their texts. */
  show(cards: readonly Partial<TestLineUpCard>[], role?: TestRole): void {
    this.cardRows.forEach((row, index) => {
      // Cards are matched by `pos`, not by their order in the list, and null entries in pasted
      // JSON are passed over.
      const card = cards.find((each) => each?.pos === index + 1);
      // A skill of 0 is shown as an empty box, which `read` turns back into 0.
      write(row, [card?.id, card?.lv, card?.star, card?.skill || '']);
    });
    if (!role) return;
    const { lv, name, simple = 0, shenqi } = role;
    write(part(this, 'actor'), [lv, name, simple]);
    write(part(this, 'artifacts'), [shenqi?.id || '', shenqi?.lv || '', shenqi?.star || '']);
  }

  /** Returns the side, or nothing after a tip that says what is wrong. Incomplete card rows are left out. */
  read(emptyTid: string): TestSide | void {
    const cards = this.cardRows.flatMap((row, index) => {
      const [id, lv, star, skill] = textsOf(row);
      // These are still texts, so "0" counts as filled in. Text that isn't a number becomes NaN
      // and is caught below.
      return id && lv && star ? [{ id: +id, lv: +lv, star: +star, skill: Number(skill), pos: index + 1 }] : [];
    });
    if (!cards.length) return gui.tidTip(emptyTid);
    if (cards.some((card) => Object.values(card).some(Number.isNaN))) return gui.tidTip('DEBUG_BAD_INPUT');
    // The set drops repeated ids: 3101, 3101 and 4201 leave two of three, so the side is refused.
    if (new Set(cards.map(({ id }) => id)).size < cards.length) return gui.tidTip('DEBUG_SAME_CARD');

    const [lv, name, simple] = textsOf(part(this, 'actor'));
    const [id, level, star] = textsOf(part(this, 'artifacts'));
    const shenqi = id && level && star ? { shenqi: { id, lv: +level, star: +star } } : {};
    // An empty or unreadable level becomes 1 and an unreadable kind 0.
    return { cards, role: { lv: Number(lv) || 1, name, simple: Number(simple) || 0, ...shenqi } };
  }

  /** Takes the number of a saved formation, "key=value", or a formation as JSON. */
  private loadText(text: string): void {
    if (!Number.isNaN(Number(text))) {
      // Converting to a number first makes "007" and "7" name the same formation.
      const saved = deviceStorage().getItem(CACHE + Number(text));
      if (!saved) gui.tidTip('DEBUG_NO_CACHE', text);
      else if (!this.showParsed(parseJson(saved))) gui.tidTip('DEBUG_BAD_CACHE', text);
    } else if (text.includes('=')) {
      // Spaces are dropped first, so "lv = 30" gives the key lv and the value 30.
      const [key = '', value] = text.replaceAll(' ', '').split('=');
      if (value && !Number.isNaN(Number(value))) this.setInfoByKey(key, Number(value));
    } else if (!this.showParsed(parseJson(text))) gui.tidTip('DEBUG_BAD_INPUT');
  }

  private showParsed(value: unknown): boolean {
    if (!isRecord(value)) return false;
    const { cards, role } = value;
    // A bare list holds cards alone and leaves the role's boxes as they are. An object replaces
    // the role too, with a plain one if it has none.
    if (Array.isArray(value)) this.show(value);
    else this.show(Array.isArray(cards) ? cards : [], isRecord(role) ? role : plainRole());
    return true;
  }

  private setInfoByKey(key: string, value: number): void {
    if (key === 'seed') gd.local.set(TestFightKeys.seed, value);
    const column = CARD_BOXES.indexOf(key);
    // Leaves out unknown keys, which give -1, and the id, which is column 0: one id in every row
    // would repeat a card.
    if (column < 1) return;
    // Rows without an id stay untouched, so empty positions don't fill up with levels or stars.
    for (const boxes of this.cardRows.map(boxesOf)) if (boxes[0]!.text) boxes[column]!.text = String(value);
  }

  /** Takes the number to save the form under, or a JSON list of `{ id, info }` to save instead. */
  private saveText(text: string): void {
    if (!Number.isNaN(Number(text))) {
      const side = this.read('DEBUG_EMPTY');
      if (side) gd.local.set(CACHE + Number(text), side);
      return;
    }
    const list = parseJson(text);
    if (list === undefined) return gui.tidTip('DEBUG_BAD_INPUT');
    for (const entry of Array.isArray(list) ? list : []) {
      const { cards, role } = entry?.info ?? {};
      // Stops at the first bad entry; the ones before it are already stored.
      if (!entry?.id || (!cards && !role)) return gui.tidTip('DEBUG_BAD_INPUT');
      gd.local.set(CACHE + entry.id, { role, cards: cards ?? [] });
    }
  }
}
