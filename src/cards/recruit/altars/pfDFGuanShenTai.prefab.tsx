/*
 * Lays out the page of the four altars, which are stacked in one place. Each entry of `ALTARS`
 * yields a `scene`, an `altar` and a `tag`, with the entry's index at the end of the name.
 * `PfDFGuanShenTai` shows the scene, the altar and the tag's ring of one index and hides those of
 * the others. It hears swipes on `centerNode`, while the arrows and the buttons for rates and shop
 * lie in a node drawn after it.
 */
import { DrawPanel, DrawPanelView } from '@/items/kit';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import {
  Backdrop,
  Emblem,
  Enter,
  full,
  IconButton,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
} from '@/ui/kit';
import { Effect, Picture } from '../reveal/revealPieces';
import { PfDFGuanShenTai } from './pfDFGuanShenTai';

/**
 * The order gives each altar its index, so it must agree with `SHOPS` in the script, with the
 * `ALTAR_NAMES` text and with the pool ids, which count up from `FIRST_ALTAR`. `camp` also
 * completes the names of the art: `di` leads to `altar-di` and `ui:camp-di`.
 */
const ALTARS = [
  { camp: 'di', color: '#f6cf7a' },
  { camp: 'shui', color: '#8fc8f8' },
  { camp: 'huo', color: '#ff9a6a' },
  { camp: 'feng', color: '#9ff0c0' },
];

/**
 * The negative insets stretch each scene beyond the page, by `TITLE_BAR` at the top and `TAP_BAR`
 * at the bottom. Subtracting 1.5 from the index centres the four tags, at x -102, -34, 34 and 102.
 * The panel's `tenTid` takes the text for five, since the script draws five there.
 */
export default (
  <node name="pfDFGuanShenTai" {...full}>
    <PfDFGuanShenTai panel={ref('draw', DrawPanelView)} centerNode={ref('centerNode')} />
    {ALTARS.map(({ camp }, index) => (
      <node name={`scene${index}`} {...full} top={-TITLE_BAR} bottom={-TAP_BAR}>
        <Backdrop scene={`altar-${camp}`} />
      </node>
    ))}
    <node name="centerNode" top={0} bottom={420} left={0} right={0}>
      <node name="centerItem">
        <Enter from="pop" delay={0.1} />
        {ALTARS.map(({ camp, color }, index) => (
          <node name={`altar${index}`}>
            <Effect name="spine1" path={`spine/guanShenTai/silingta_${camp}xia`} y={-250} scale={1.1} />
            <node y={-152} width={500} height={232}>
              <Sprite frame="sprite/summon/altar" />
            </node>
            <Effect name="spine2" path={`spine/guanShenTai/silingta_${camp}shang`} y={-90} scale={0.9} />
            <Emblem art={`altar-${camp}`} color={color} ring={false} width={330} y={72} />
          </node>
        ))}
      </node>
    </node>
    <node top={0} bottom={420} left={0} right={0}>
      <SignButton name="btnl" sign="left" left={16} y={30} />
      <SignButton name="btnr" sign="right" right={16} y={30} />
      <IconButton name="btnYuLan" icon="ui:icon-magnifying-glass" tid="ALTAR_RATES" left={28} bottom={50} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="ALTAR_SHOP" right={28} bottom={50} />
    </node>
    <node bottom={16} width={672} height={440}>
      <Enter delay={0.3} />
      <Picture frame="ui:shadow" y={140} width={860} height={240} />
      <Picture frame="ui:title-plate" y={196} width={520} height={84} />
      <Title name="altarName" size={size.title} y={196} width={400} height={68} />
      {ALTARS.map(({ camp }, index) => (
        <node name={`tag${index}`} x={68 * (index - 1.5)} y={126}>
          <Picture frame={`ui:camp-${camp}`} width={46} />
          <Picture name="select" frame="ui:ring-gold" width={70} />
        </node>
      ))}
      <node y={66} width={672} height={38}>
        <Sprite frame="ui:money" />
        <Text name="tTip" tid="PFDFGUANSHENTAI_1" y={1} size={size.small} width={636} height={32} />
      </node>
      <DrawPanel bottom={0} oneTid="RECRUIT_ONE" tenTid="RECRUIT_FIVE" />
    </node>
  </node>
);
