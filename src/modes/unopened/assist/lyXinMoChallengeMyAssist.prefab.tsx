/*
 * Lays out the dialog of lent cards: two tabs, a line that explains the current tab, a camp filter
 * and the list. The refs hand the class the parts it drives directly. The names inside svItemP are
 * the keys that drawCard fills for a row, so both sides must change together.
 */
import { CampTabs, CampTabsView } from '@/cards/kit';
import {
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  LittleCard,
  Panel,
  ref,
  size,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyXinMoChallengeMyAssist } from './lyXinMoChallengeMyAssist';

/**
 * The card's type and the friend's name share this style; `name` is the key by which a row is
 * filled.
 */
const Detail = ({ name, y }: { name: string; y: number }) => (
  <Text name={name} x={-154} y={y} align="left" size={size.small} color={ink.darkFaint} width={230} height={32} />
);

/**
 * The description ends at 64 + 56 = 120, just above the camp tabs at 126, and the list takes what
 * remains below 204.
 */
export default (
  <node name="lyXinMoChallengeMyAssist">
    <LyXinMoChallengeMyAssist
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      campC={ref('btnCampParent', CampTabsView)}
      SV={ref('SV', ETileListView)}
    />
    <node name="content" width={612} height={900}>
      <TabRow top={0} left={10} right={10} tabWidth={288} />
      <Text name="desL" top={64} size={size.small} color={ink.dark} width={590} height={56} />
      <CampTabs top={126} />
      <List name="SV" top={204} bottom={0} width={604} gap={5} empty="XIN_MO_ASSIST_NONE">
        <Panel name="svItemP" ground="rowPaper" width={596} height={136}>
          <LittleCard name="card" x={-226} />
          <Text name="name" x={-154} y={30} align="left" bold color={ink.dark} width={230} height={40} />
          <Detail name="type" y={-6} />
          <Detail name="fName" y={-40} />
          <Text name="num" x={206} y={38} size={size.small} color={ink.dark} width={150} height={32} />
          <TextButton small name="btn" tid="LYLLZYCHALLENGEASSIST_4" x={206} y={-18} width={150} />
        </Panel>
      </List>
    </node>
  </node>
);
