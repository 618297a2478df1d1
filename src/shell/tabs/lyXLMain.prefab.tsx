import {
  Backdrop,
  Bar,
  full,
  ink,
  Label,
  Panel,
  ProgressBar,
  ref,
  size,
  Skeleton,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { Doors, type DoorList } from './doors';
import { LyXLMain } from './lyXLMain';

const ways: DoorList = [
  ['lySQMain', 'ui:icon-rune-sword'],
  ['lyLBMain', 'ui:icon-gem-pendant'],
  ['lyXianShuMain', 'ui:icon-spell-book'],
  ['lyDZXLMain', 'ui:icon-meditation'],
];

/** The player's own growth, until it has a screen of its own. */
export default (
  <node name="lyXLMain" {...full}>
    <LyXLMain
      realm={ref('realm', Label)}
      amount={ref('amount', Label)}
      bar={ref('bar', ProgressBar)}
      btnTuPo={ref('btnTuPo')}
    />
    <Backdrop scene="moonrise" />
    <node bottom={700} height={0}>
      <Skeleton path="spine/startup/summit" />
    </node>
    <Panel bottom={436} width={672} height={150}>
      <Title name="realm" left={32} top={18} size={size.name} align="left" width={300} height={48} />
      <Text name="amount" left={32} top={68} size={size.small} color={ink.faint} align="left" width={380} height={30} />
      <Bar name="bar" look="gold" left={32} bottom={28} width={400} />
      <TextButton name="btnTuPo" tid="LYXLMAIN_1" right={28} width={180} />
    </Panel>
    <Doors list={ways} dotRoot="lyXLMain" bottom={164} />
  </node>
);
