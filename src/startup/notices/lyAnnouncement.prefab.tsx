import { Mask } from '@/engine/draw/mask';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { ScrollView } from '@/engine/widgets/scrollView';
import { ETileListView } from '@/ui/controls/list/eTileListView';
import { ink, size } from '@/ui/kit/ink';
import { Panel } from '@/ui/kit/panel';
import { Rich, Text, Title } from '@/ui/kit/text';
import { TitleCell } from '../titleList';
import { type Announcement, LyAnnouncement } from './lyAnnouncement';

export default (
  <node name="lyAnnouncement">
    <LyAnnouncement
      content={ref('content')}
      svTitle={ref('svTitle', ETileListView<Announcement>)}
      svContent={ref('svContent', ScrollView)}
      lbDesc={ref('lbDesc', RichText)}
      contentTitle={ref('contentTitle', Label)}
      page={ref('page')}
      empty={ref('empty')}
    />
    <node name="content" width={620} height={760}>
      <node name="svTitle" top={0} bottom={8} left={0} width={176}>
        <ETileListView item_tpl={ref('./pfSVTitleItem')} itemSettingInfo={{ gap_y: 8 }} />
        <TitleCell name="pfSVTitleItem" />
      </node>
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
