import { convertNum } from '@/game';
import { fill, type Node, part, showRows, UIBase } from '@/ui';
import { PfChengHaoItem, PfPlayerModelBig } from '@/player/head';
import { serverNameOf } from '@/ranks/rankTexts';

interface Immortal {
  name: string;
  jiFen: number;
  sid?: number;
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
      fill(place, {
        badge: { frame: `ui:rank-${index + 1}` },
        userName: info.name,
        jiFen: convertNum(info.jiFen),
        serverName: info.sid ? serverNameOf(info.sid) : '',
      });
      part(place, 'pfChengHaoItem', PfChengHaoItem).reset(info.title);
      part(place, 'pfPlayerModelBig', PfPlayerModelBig).init(info);
    });
    fill(this, { empty: !this.infos.length });
  }
}
