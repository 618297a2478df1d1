import { CostLine, CostLineView } from '@/items/kit';
import {
  AttrList,
  AttrListView,
  Bar,
  Enter,
  full,
  IconButton,
  ink,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { Showcase, ShowcaseView } from '../../treasures/showcase';
import { PfSQDetail } from './pfSQDetail';

export default (
  <node name="pfSQDetail" {...full}>
    <PfSQDetail
      showcase={ref('showcase', ShowcaseView)}
      attrs={ref('attrs', AttrListView)}
      cost={ref('cost', CostLineView)}
      btnUp={ref('btnUp')}
    />
    <node name="stage" top={0} bottom={470} left={0} right={0}>
      <Showcase y={60} />
      <SignButton name="btnl" sign="left" left={28} y={30} />
      <SignButton name="btnr" sign="right" right={28} y={30} />
      <IconButton name="btnSkill" icon="ui:icon-rune-sword" text=" " left={36} top={28}>
        <Text
          name="inUse"
          tid="PFSQDETAIL_3"
          y={-84}
          size={size.note}
          color={ink.good}
          outline={2}
          outlineColor={ink.rim}
        />
      </IconButton>
      <IconButton name="btnDeploy" icon="ui:icon-crossed-swords" tid="PFSQDETAIL_2" right={36} top={28} />
    </node>
    <Panel bottom={16} width={672} height={450}>
      <Enter />
      <node name="upStar" y={176}>
        <node name="icon" x={-282} width={56} height={56}>
          <Sprite />
        </node>
        <Bar look="gold" text="" x={-58} width={370} />
        <TextButton name="btnUpStar" tid="sameless_54" metal="jade" small width={164} x={228} />
      </node>
      <TextButton name="btnFragments" tid="LYBQSUIPIAN_0" metal="jade" small width={220} y={176} />
      <AttrList y={134} width={624} showsGain />
      <CostLine y={-102} />
      <Rich name="eTip" y={-102} size={size.small} width={620} height={36} color={ink.bad} />
      <TextButton name="btnUp" y={-168} width={300} />
    </Panel>
  </node>
);
