import { fill, type Node, part, showRows, UIBase } from '@/ui';
import { PfChengHaoItem, PfPlayerModelBig } from '@/player/head';

interface Immortal {
  title?: number;
  clothes?: number;
  gender?: number;
}

/** The board of immortals: the three who lead the rite. */
export class PfLTDJXianBang extends UIBase {
  places!: Node;
  infos: Immortal[] = [];

  override init(): void {
    showRows(this.places, this.infos, (place, info, index) => {
      fill(place, { badge: { frame: `ui:rank-${index + 1}` } });
      part(place, 'pfChengHaoItem', PfChengHaoItem).reset(info.title);
      part(place, 'pfPlayerModelBig', PfPlayerModelBig).init(info);
    });
    fill(this, { empty: !this.infos.length });
  }
}
