/*
 * Lays out the page of choice packs, a list of ChoiceGiftRow that PfDXXBGift finds by its path
 * through the nodes of HuntStyle.
 */
import { ETileListView, full, List, ref } from '@/ui/kit';
import { ChoiceGiftRow } from './giftCell';
import { PfDXXBGift } from './pfDXXBGift';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBGift" {...full}>
    <PfDXXBGift list={ref('pfDXXBStyle/sv/list', ETileListView)} />
    <HuntStyle>
      <List top={14} bottom={14} left={14} right={14} gap={12}>
        <ChoiceGiftRow />
      </List>
    </HuntStyle>
  </node>
);
