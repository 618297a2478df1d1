import { EXlsName, getTxt, linkTextOf } from '@/game';
import { fill, ink, type Node, part, showRows, TapPage } from '@/ui';
import { conditionOf, linkOf, linkRowOf } from '@/shell/links/linkTexts';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { alignWithin } from '@/ui/controls/list/core/scrollArea';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { type ArenaPlace, arenaPlaces } from './arenaPlaces';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLArenaMain: TapParams | void;
  }
}

/** The height of a window. On high screens they grow until they fill the view. */
export const LOWEST = 256;
const HIGHEST = 340;
export const GAP = 14;

/** The arena's hub: a window into each of its places. */
export class PfLLArenaMain extends TapPage {
  view!: Node;
  places!: Node;

  override onInit(): void {
    const events = new Set(arenaPlaces.flatMap((place) => place.events ?? []));
    this.on([PointEvent.CHANGE, TimeTriggerEvent.H_24, ...events], this.refresh);
    this.schedule(() => this.refresh(), 10);
    this.refresh();
  }

  private refresh(): void {
    const built = arenaPlaces.filter(({ layer }) => uiLink.isOffered(layer));
    alignWithin(this.view);
    const room = this.view.height / built.length - GAP;
    const height = Math.max(LOWEST, Math.min(HIGHEST, room));
    showRows(this.places, built, (cell, place) => {
      cell.height = height;
      this.drawPlace(cell, place);
    });
  }

  private drawPlace(cell: Node, { layer, scene, view, dot, isLit, state }: ArenaPlace): void {
    const link = linkOf(layer);
    const isOpen = uiLink.check(layer);
    const isActive = isOpen && (isLit?.() ?? true);
    const about = state?.() ?? getTxt(EXlsName.TXT_DESC, linkRowOf(link)?.txtDesc, 'source3');
    fill(cell, {
      '.': () => void uiLink.open(layer),
      scene: { frame: `sprite/landscape/${scene}`, grey: !isActive },
      duellists: scene === 'duels',
      trophy: { show: scene === 'tournament', grey: !isActive },
      mode: { text: linkTextOf(link), color: isActive ? ink.gold : ink.faint },
      lb: isOpen ? { text: about, color: ink.text } : { text: conditionOf(link), color: ink.alarm },
      lock: !isOpen,
    });
    part(cell, 'scene').y = view;
    redPointMgr.setRedPointNode(dot, part(cell, 'corner'));
  }
}
