import { standInName, standInSectName } from '#realm/server/standInNames';
import type { Node } from '@/engine/node';
import { exampleOf } from '@/examples';
import { EXlsName, gui, gutil_char, rowsOf } from '@/game';
import { levelBadgeOf } from '@/player/levelName';
import { uiLink } from '@/shell/links/uiLink';
import type { LayerName } from '@/ui/frame/base/layers';
import { ancestry, isLayer, ownText, shownIn } from '../nodes';
import { noteOn } from '../tour/notes';
import { isAllowed, isSelected, isTab, keyed } from '../tour/visit';
import { differencesOf, type Outcome, withoutTimes } from './outcome';
import { SeededVisit } from './seededVisit';

/** While one of these is open, news wait or lie beneath it, and the other pages wouldn't hear that they are over. */
const HOLDS_NEWS_BACK = /^ly(Fight|Dilog$|DTResources$|Help2?$)/;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);
const anyOf = (texts: readonly string[]) => new RegExp(texts.filter(Boolean).join('|'));
/** The names of other players, and what is said of them. It needs the tables, which are there once the game is. */
const readOthers = () => ({
  names: anyOf([...range(300).map(standInName), ...range(60).map(standInSectName)]),
  said: anyOf([
    '^[\\d.,+%KMB/ -]*$',
    ...range(150).map((lv) => levelBadgeOf(lv + 1)),
    ...rowsOf(EXlsName.SERVER_NAME).map(({ serverName }) => serverName),
    `^${gutil_char('PRESENCE_ONLINE')}$`,
    ...gutil_char<string[]>('AGO').map((text) => `^${text.replace('%s', '\\d+')}$`),
  ]),
});
let others: ReturnType<typeof readOthers> | undefined;

/** Some names are written downwards. */
const textOf = (node: Node): string => withoutTimes(ownText(node).replaceAll('\n', ''));

/** The row of a list around a node, or else the node. Cells have the same name. */
const rowAround = (node: Node): Node =>
  ancestry(node.parent).findLast((cell) =>
    cell.parent?.children.some((other) => other !== cell && other.name === cell.name),
  ) ?? node;

/** What a page shows. */
type Seen = Pick<Outcome, 'layers' | 'texts'>;

/** A page of a layer that is left open, and compared with the same page opened anew. */
export class LeftPage extends SeededVisit {
  /** How the game must begin for this page. Those of one beginning can share a game. */
  readonly beginning: string;
  /** While an event rests, nobody can open its page. */
  private isOffered = false;
  /** What the page showed before it was opened anew, unless it had closed itself. */
  private left: { seen: Seen; texts: string } | undefined;

  constructor(
    override readonly name: LayerName,
    private readonly found: string[],
    protected override readonly page: string[] = [],
    protected override readonly knownTabs = new Set<string>(),
  ) {
    super(name, noteOn(name), '', () => exampleOf(name), 'en', new Map());
    const { account, at, during, home, arrange } = this.note;
    this.beginning = [account, at, during, home, arrange, HOLDS_NEWS_BACK.test(name)].join();
  }

  /** Opens the page for the first time, and returns those that its tabs lead to. */
  async begin(): Promise<LeftPage[]> {
    await this.open();
    return this.root ? this.newPages().map((page) => new LeftPage(this.name, this.found, page, this.knownTabs)) : [];
  }

  override open(): Promise<void> {
    this.isOffered = uiLink.check(this.name);
    return super.open();
  }

  /** Notes what the page shows, and closes it. */
  leave(): void {
    // Some tabs don't open before their time.
    const isOnPage = this.root && (!this.page.length || isSelected(keyed(this.root, isTab).get(this.page.at(-1)!)));
    this.left = isOnPage && this.isOffered ? { seen: this.seen, texts: this.texts } : undefined;
    gui.closeLayer(this.name);
  }

  /** Compares the page, which has been opened anew, with what it showed before. */
  compare(when: string): void {
    // A single row can't be told from the rest of the page, unless the list has had others.
    if (!this.left || !this.isOffered || this.texts === this.left.texts) return;
    const differences = differencesOf(this.seen, this.left.seen).join('\n    ');
    const finding = `  ${[...this.page, when].join(', ')}\n    ${differences}`;
    const isKnown = this.found.some((other) => other.endsWith(differences));
    if (differences && !isKnown && !isAllowed(this.note, finding)) this.found.push(finding);
  }

  private get texts(): string {
    return shownIn(this.root).map(textOf).filter(Boolean).join();
  }

  /** Other players go on living, and so does any row that names one. */
  private get seen(): Seen {
    const { names, said } = (others ??= readOthers());
    const shown = shownIn(this.root);
    const rows = shown.filter((node) => names.test(textOf(node))).map(rowAround);
    const isOwn = (node: Node) => !rows.some((row) => row === node || row.isAncestorOf(node));
    return {
      layers: shown.filter(isLayer).map(({ name }) => name),
      texts: shown
        .filter(isOwn)
        .map(textOf)
        .filter((text) => !said.test(text)),
    };
  }
}
