/*
 * Provides one dialog for several layers that sell packs, each created by festivalPacks() with its
 * own name and title. The node's name serves twice, as the layer's name and as the key by which
 * init() finds the festival part to sell from. Changes of the template activities refresh the
 * list.
 */
import { createDialog, type Node, UIBase } from '@/ui';
import { Countdown, CountdownView, ink, Panel, ref } from '@/ui/kit';
import { Packs, PacksView } from '../kit/packs';
import { TemplateActivityEvent } from '../template/templateEvents';
import { packsOfPart } from '../template/templateLists';
import { festivalId, festivalInfo, festivalPart } from './festivalRecord';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityPrayGift: void;
    lyFestivalActivityQXCHGift: void;
  }
}

/** Sells the packs of the festival's part that is named after the layer. */
export class FestivalPacksDialog extends UIBase {
  content!: Node;
  packs!: PacksView;
  countdown!: CountdownView;
  /** Text key of the title. */
  title = '';

  override init(): void {
    createDialog({ content: this.content, host: this, tid: this.title, rows: this.packs.list });
    const { BEREADY, CHANGE, CHANGE_INFO } = TemplateActivityEvent;
    this.on([BEREADY, CHANGE, CHANGE_INFO], () => this.packs.refresh());
    this.countdown.until(festivalInfo().endTs ?? 0);
    // The part is looked up once, and without one the id falls back to 0. The packs are passed as
    // a function, so a later call reads them from the record again.
    const { id = 0 } = festivalPart(this.node.name) ?? {};
    this.packs.show(() => packsOfPart(festivalId(), id));
  }
}

/**
 * `name` has to match both a declared layer and a part of the festival, or the dialog finds no
 * part.
 */
export const festivalPacks = (name: string, title: string) => (
  <node name={name}>
    <FestivalPacksDialog
      content={ref('content')}
      packs={ref('packs', PacksView)}
      countdown={ref('countdown', CountdownView)}
      title={title}
    />
    <node name="content" width={620} height={800}>
      <Countdown color={ink.dark} top={2} />
      <Panel ground="inset" top={44} bottom={0} width={620}>
        <Packs width={596} top={12} bottom={12} />
      </Panel>
    </node>
  </node>
);
