import {
  Backdrop,
  Badge,
  ClaimButton,
  Emblem,
  Enter,
  ETileListView,
  full,
  ink,
  List,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Stamp,
  Text,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PriceButton } from '../priceButton';
import { PfVIPMain } from './pfVIPMain';
import { VipBar } from './vipBar';

const level = (
  <node name="levelTab" width={156} height={128}>
    <node name="ground" {...full}>
      <Sprite frame="ui:row" />
    </node>
    <Text name="level" y={44} size={size.small} bold color={ink.gold} />
    <node name="icon" y={7} width={48} height={48}>
      <Sprite />
    </node>
    <Note name="name" y={-38} size={size.note} width={148} height={48} />
    <node name="lock" {...full}>
      <Sprite frame="ui:cell-shade" alpha={150} />
      <node right={6} y={4} width={26} height={26}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
    <Badge name="dot" right={0} top={0} />
  </node>
);

const line = (
  <node name="line" width={620} height={36}>
    <node left={6} width={14} height={14}>
      <Sprite frame="ui:dot-on" />
    </node>
    <Text name="text" left={32} align="left" size={24} width={500} height={34} />
    <Text name="isNew" tid="PFVIPMAIN_NEW" right={4} size={size.note} bold color={ink.alarm} width={70} height={30} />
  </node>
);

const rowTitle = { left: 24, top: 8, align: 'left', size: size.large, width: 420, height: 44 } as const;

export default (
  <node name="pfVIPMain" {...full}>
    <PfVIPMain levels={ref('levels', ETileListView)} lines={ref('privileges/lines', ETileListView)} />
    <Backdrop scene="czPalace" />
    <Emblem name="crest" art="czVip0" top={4} width={140}>
      <Enter from="pop" />
    </Emblem>
    <node top={98} width={76} height={52}>
      <Sprite frame="ui:seal" />
      <Title name="numeral" size={size.heading} color={ink.onRed} width={60} height={44} />
    </node>
    <VipBar top={154} />
    <List name="levels" horizontal top={266} width={672} height={128} gap={8}>
      {level}
    </List>
    <Panel name="privileges" top={402} bottom={364} width={672}>
      <Enter />
      <Title name="title" {...rowTitle} top={12} width={320} />
      <Note name="requirement" right={24} top={18} align="right" size={size.note} width={290} height={32} />
      <List name="lines" top={62} bottom={16} left={24} right={24} gap={2}>
        {line}
      </List>
      <Note name="noLines" tid="PFVIPMAIN_NONE" width={560} />
    </Panel>
    <node name="gift" bottom={184} width={672} height={172}>
      <Sprite frame="ui:plate-gift" />
      <Enter delay={0.06} />
      <Title name="title" {...rowTitle} />
      <GoodsRow left={22} width={392} bottom={12} />
      <Rich
        name="original"
        right={12}
        bottom={76}
        size={size.note}
        color={ink.faint}
        imageAtlas="items"
        width={190}
        height={34}
      />
      <PriceButton right={24} bottom={17} />
      <Stamp name="bought" tid="PFVIPMAIN_BOUGHT" right={40} bottom={19} />
    </node>
    <node name="monthCard" bottom={12} width={672} height={162}>
      <Sprite frame="ui:plate" />
      <Enter delay={0.12} />
      <Title tid="PFVIPMAIN_CARD" {...rowTitle} width={620} />
      <GoodsRow left={22} width={392} bottom={12} cell={76} />
      <ClaimButton goTid="PFVIPMAIN_GET_CARD" right={24} bottom={24} width={164} />
    </node>
  </node>
);
