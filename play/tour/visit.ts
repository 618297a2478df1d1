/** One stop of the tour: opens a layer, looks at each of its tabs in both languages, and taps its buttons. */
import type { ELanguageType } from '@/core/text/textTables';
import { assets } from '@/engine/assets/assets';
import { DESIGN_SIZE, game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { fitWindow } from '@/engine/stage';
import { Button } from '@/engine/widgets/button';
import { exampleOf } from '@/examples';
import { gnet } from '@/net/gnet';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import type { LayerName } from '@/ui/frame/base/layers';
import { gutil_char } from '@/game';
import { UIBase } from '@/ui/frame/base/uiBase';
import { changeCount } from '../line';
import { takeProblems } from '../log';
import { fixLuck } from '../luck';
import { ancestry, isLayer, listenersAt, masksOver, middleOf, pathOf, shownIn, textsIn, visiblePart } from '../nodes';
import { isRawText } from '../rawText';
import { layer, open, takeTips } from '../screens';
import { closeAll, enter } from '../session';
import { step, wait } from '../time';
import { press } from '../view';
import { inspect, takesClicks } from './inspect';
import { noteOn, type TourNote } from './notes';

/** The tour taps at most this many identical buttons in a list's cells on each tab. */
const MOST_TWINS = 3;
const CLOSES = /^btn_?(close|back)$/i;

/** The findings, each with the step at which it first showed. */
export async function visit(name: string): Promise<string[]> {
  fixLuck();
  const note = noteOn(name);
  const findings = new Map<string, string>();
  const variants = { '': () => exampleOf(name), ...note.variants };
  for (const [variant, parameters] of Object.entries(variants))
    for (const language of ['en', 'zh'] as const)
      await new Visit(name, note, variant, parameters, language, findings).run();
  return [...findings].map(([finding, step]) => `${finding} (${step})`);
}

/** Goes through a layer's tabs in one language, and taps the buttons of each. */
export class Visit {
  /** The tabs that lead to the page at hand, by their keys. */
  protected page: string[] = [];
  protected readonly knownTabs = new Set<string>();
  private readonly tapped = new Set<string>();
  /** Whether a tap has changed the game, so that the next page or button needs a new one. */
  private isSpent = false;

  constructor(
    protected readonly name: string,
    protected readonly note: TourNote,
    private readonly variant: string,
    private readonly parameters: unknown,
    private readonly language: ELanguageType,
    private readonly findings: Map<string, string>,
  ) {}

  async run(): Promise<void> {
    await this.enter();
    const pages: string[][] = [[]];
    for (const page of pages) {
      this.page = page;
      await this.show();
      this.look();
      if (!this.root) {
        if (!page.length) this.report(['it did not open, or closed itself']);
        continue;
      }
      pages.push(...this.newPages());
      // Handlers are the same in every language, and English takes the most room.
      if (this.language !== 'en') continue;
      await this.turnPhone();
      await this.tapButtons();
    }
  }

  /** Looks at the open page on a phone that is turned, and turns it back. */
  private async turnPhone(): Promise<void> {
    game.visibleSize = fitWindow({ width: 844, height: 390 }).visible;
    await wait();
    this.look('turning the phone');
    game.visibleSize = DESIGN_SIZE;
    await wait();
  }

  /** The pages behind the tabs that haven't been seen before. */
  protected newPages(): string[][] {
    const tabs = [...keyed(this.root!, isTab)].filter(
      ([key, tab]) => !this.knownTabs.has(key) && !this.note.avoid?.[tab.name],
    );
    for (const [key] of tabs) this.knownTabs.add(key);
    return tabs.filter(([, tab]) => !isSelected(tab)).map(([key]) => [...this.page, key]);
  }

  protected get root(): Node | undefined {
    const view = layer(this.name as LayerName);
    return view.isShown ? view.node : undefined;
  }

  enter(): Promise<void> {
    return enter(this.note.account, { ...this.note, language: this.language });
  }

  protected async show(): Promise<void> {
    if (this.isSpent) await this.enter();
    this.isSpent = false;
    closeAll();
    await this.open();
  }

  /** Opens the layer over whatever is open, and goes to the page at hand. */
  async open(): Promise<void> {
    const parameters = typeof this.parameters === 'function' ? this.parameters() : this.parameters;
    if (this.note.open) await this.note.open();
    else if (this.name.startsWith('ly')) await open(this.name as LayerName, parameters);
    else this.buildWidget(parameters);
    await wait();
    for (const key of this.page) {
      const tab = this.root && keyed(this.root, isTab).get(key);
      if (!tab) return;
      // A tab that has to be scrolled to counts as well, so the touch goes straight to it.
      const target = tab.getComponent(ETapButton)!.btnN ?? tab;
      input.send(target, 'touch-start');
      input.send(target, 'touch-end');
      await wait();
    }
  }

  private buildWidget(parameters: unknown): void {
    const scene = game.scene!;
    scene.childByName(this.name)?.destroy();
    assets.load(`prefab/node/${this.name}`, 'prefab', (_error, prefab) => {
      const node = instantiate(prefab!);
      // A page takes its size from the layer that shows it.
      if (!node.width) node.size = scene.size;
      scene.addChild(node);
      node.getComponent(UIBase)?.init(parameters);
    });
  }

  protected async tapButtons(): Promise<void> {
    let isAsShown = true;
    for (const key of this.chooseButtons()) {
      // Each button finds the game as the first one did.
      if (!isAsShown) await this.show();
      isAsShown = true;
      const button = this.root && keyed(this.root, isButton).get(key);
      const point = button && reach(button);
      if (!point) continue;
      isAsShown = false;
      const doing = `tap on ${pathOf(button, 2)}`;
      const [changes, scene] = [changeCount(), game.scene];
      press(point);
      step();
      input.release();
      // News wait for a hand that rests. Here they come at once, so that they have moved in before the look.
      input.touchedAt = -Infinity;
      await wait();
      this.look(doing);
      if (CLOSES.test(button.name) && button.activeInHierarchy && reach(button))
        this.report([`${pathOf(button, 2)} closes nothing`]);
      // A login takes longer than all else here.
      this.isSpent = changeCount() > changes || game.scene !== scene || !gnet.ready();
    }
  }

  /** Leaves out buttons that an earlier tab had as well. A list shows other rows on each tab, so its cells count anew. */
  protected chooseButtons(): string[] {
    const twins = new Map<string, number>();
    return [...keyed(this.root!, isButton)].flatMap(([key, button]) => {
      if (this.note.avoid?.[button.name] || !reach(button)) return [];
      const kind = pathOf(button, Infinity);
      const count = (twins.get(kind) ?? 0) + 1;
      twins.set(kind, count);
      const identity = `${key} ${masksOver(button).length ? this.page : textsIn(button)}`;
      if (count > MOST_TWINS || this.tapped.has(identity)) return [];
      this.tapped.add(identity);
      return [key];
    });
  }

  /** Checks the layer, whatever has opened over it, the tips and the log. */
  protected look(doing?: string): void {
    const layers = shownIn(game.root).filter((node) => node.name === this.name || isLayer(node));
    for (const node of layers.filter((one) => !layers.some((outer) => outer !== one && outer.isAncestorOf(one)))) {
      const faults = inspect(node).filter((fault) => !isAllowed(noteOn(node.name), fault));
      this.report(node.name === this.name ? faults : faults.map((fault) => `in ${node.name}: ${fault}`), doing);
    }
    const tips = takeTips();
    const rawTips = tips.filter((tip) => isRawText(tip) && !tip.startsWith('fight_'));
    if (tips.includes(gutil_char('sameless_105'))) this.report(['a door to something that is not built'], doing);
    this.report([...rawTips.map((tip) => `raw tip "${tip}"`), ...takeProblems().map(shorten)], doing);
  }

  protected report(findings: string[], doing?: string): void {
    const tabs = this.page.map((key) => `tab ${key.slice(key.lastIndexOf('/') + 1)}`);
    const where = [this.variant, this.language, ...tabs, doing].filter(Boolean).join(', ');
    for (const finding of findings)
      if (!this.findings.has(finding) && !isAllowed(this.note, finding)) this.findings.set(finding, where);
  }
}

export const isTab = (node: Node) => !!node.getComponent(ETapButton);
export const isSelected = (tab: Node | undefined) => !!tab?.getComponent(ETapButton)!.selected;
export const isButton = (node: Node) =>
  takesClicks(node) && !isTab(node) && node.getComponent(Button)?.interactable !== false;
export const isAllowed = (note: TourNote, finding: string) => note.allow?.some(([pattern]) => pattern.test(finding));
const shorten = (problem: string) => problem.split('\n').slice(0, 3).join(' ').replaceAll(/\s+/g, ' ');

/** The shown nodes of a kind, by keys that find them again once the layer has been opened anew. */
export function keyed(root: Node, isWanted: (node: Node) => boolean): Map<string, Node> {
  const nameOf = (node: Node) =>
    `${node.name}#${node.parent!.children.filter(({ name }) => name === node.name).indexOf(node)}`;
  const depth = ancestry(root).length;
  const keyOf = (node: Node) => ancestry(node).slice(depth).map(nameOf).join('/');
  return new Map(shownIn(root).flatMap((node) => (isWanted(node) ? [[keyOf(node), node]] : [])));
}

/** The point at which a finger gets to the button, unless something else takes the touch there. */
export function reach(button: Node) {
  const area = visiblePart(button);
  const point = area && middleOf(area);
  return point && listenersAt(point).find((node) => node === button || takesClicks(node)) === button && point;
}
