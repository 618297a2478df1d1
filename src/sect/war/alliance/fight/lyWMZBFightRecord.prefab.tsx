import { ETapButtonGroup, ETileListView, full, ink, List, Note, ref, size, Sprite, TabRow, Text } from '@/ui/kit';
import { LyWMZBFightRecord } from './lyWMZBFightRecord';

export default (
  <node name="lyWMZBFightRecord">
    <LyWMZBFightRecord content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={800}>
      <TabRow top={0} />
      <Note name="caption" top={84} color={ink.darkFaint} width={580} height={32} />
      <List top={124} bottom={0} left={0} right={0} empty="WMZB_NO_RECORDS">
        <node name="record" width={584} height={112}>
          <node {...full}>
            <Sprite frame="ui:row-paper" />
          </node>
          <node name="imgRank" left={16} width={52} height={52}>
            <Sprite />
          </node>
          <Text name="lbRank" left={16} size={size.large} bold color={ink.dark} width={52} height={40} />
          <node name="logo" left={84} width={72} height={82}>
            <Sprite />
          </node>
          <Text name="sect" align="left" left={172} top={20} bold color={ink.dark} width={230} height={36} />
          <Text
            name="leader"
            align="left"
            left={172}
            top={60}
            size={size.small}
            color={ink.darkFaint}
            width={230}
            height={30}
          />
          <Text
            name="harm"
            align="right"
            right={20}
            size={size.large}
            bold
            color={ink.darkBad}
            width={160}
            height={40}
          />
        </node>
      </List>
    </node>
  </node>
);
