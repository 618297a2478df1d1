import {
  ETileListView,
  ink,
  Label,
  List,
  Mask,
  Panel,
  ref,
  Rich,
  RichText,
  ScrollFade,
  ScrollView,
  size,
  Text,
  Title,
} from '@/ui/kit';
import { TitleCell } from '../titleList';
import { LyAnnouncement } from './lyAnnouncement';

export default (
  <node name="lyAnnouncement">
    <LyAnnouncement
      content={ref('content')}
      svTitle={ref('svTitle', ETileListView)}
      svContent={ref('svContent', ScrollView)}
      lbDesc={ref('lbDesc', RichText)}
      contentTitle={ref('contentTitle', Label)}
      page={ref('page')}
      empty={ref('empty')}
    />
    <node name="content" width={620} height={640}>
      <List name="svTitle" top={0} bottom={8} left={0} width={176} gap={8}>
        <TitleCell name="pfSVTitleItem" />
      </List>
      <Panel name="page" ground="inset" top={0} bottom={8} left={188} right={0}>
        <Title
          name="contentTitle"
          top={20}
          width={392}
          height={44}
          size={size.heading}
          color={ink.darkTitle}
          shadow=""
        />
        <node name="svContent" top={80} bottom={16} left={20} right={20}>
          <ScrollView content={ref('lbDesc')} />
          <ScrollFade />
          <Mask />
          <Rich
            name="lbDesc"
            top={0}
            anchorX={0.5}
            anchorY={1}
            width={392}
            align="left"
            lineHeight={38}
            color={ink.dark}
          />
        </node>
      </Panel>
      <Text name="empty" tid="LYANNOUNCEMENT_1" color={ink.darkFaint} />
    </node>
  </node>
);
