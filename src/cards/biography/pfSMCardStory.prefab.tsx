/*
 * Arranges the story page: the model's stage with a button for reading, and above the tab bar a
 * panel with the text and a row of chapter rewards. The component walks the children of `chapters`
 * by position and finds the parts inside each by name.
 */
import { ClaimButton, full, IconButton, ItemCell, Layout, Note, Panel, ref, Text } from '@/ui/kit';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { CardStageView } from '../detail/cardStage';
import { PagePanel } from '../detail/pagePanel';
import { ModelStage } from './modelStage';
import { PfSMCardStory } from './pfSMCardStory';

/**
 * Three chapters are the most this page can show, and the component hides the ones a card lacks.
 */
export default (
  <node name="pfSMCardStory" {...full}>
    <PfSMCardStory stage={ref('stage', CardStageView)} chapters={ref('chapters')} />
    <ModelStage>
      <IconButton name="btnRead" icon="ui:icon-scroll-unfurled" tid="CARD_READ" right={26} top={156} />
    </ModelStage>
    <node {...full} bottom={TAP_BAR} safe>
      <PagePanel>
        <Text name="story" top={24} width={620} height={180} lineHeight={38} />
        <node name="chapters" bottom={24} height={248}>
          <Layout spacingX={12} />
          {[0, 1, 2].map(() => (
            <Panel name="chapter" ground="soft" width={204} height={248}>
              <Note name="need" top={12} width={188} height={32} />
              <ItemCell y={16} />
              <ClaimButton y={-82} />
            </Panel>
          ))}
        </node>
      </PagePanel>
    </node>
  </node>
);
