import { ETileListView, full, List, ref, size, Sprite, Text } from '@/ui/kit';
import { FigureStage } from '../figureStage';
import { PfPlayerModelBig } from '../head';
import { PfSettingSkin } from './pfSettingSkin';
import { SkinCell, SkinDetails } from './skinPieces';

export default (
  <node name="pfSettingSkin" {...full}>
    <PfSettingSkin list={ref('list', ETileListView)} sPlayer={ref('pfPlayerModelBig', PfPlayerModelBig)} />
    <FigureStage bottom={630} color="#ffd9f0" />
    <List horizontal bottom={344} width={700} height={216} layout={{ padding_begin: 14, padding_end: 14 }}>
      <SkinCell width={146} height={204}>
        <node name="icon" top={5} width={120} height={116}>
          <Sprite />
        </node>
        <Text name="name" top={122} size={size.note} width={138} height={52} />
      </SkinCell>
    </List>
    <SkinDetails />
  </node>
);
