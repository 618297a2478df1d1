import {
  ActivityHeader,
  Backdrop,
  Bar,
  Countdown,
  Emblem,
  Enter,
  full,
  ink,
  Note,
  Panel,
  type Place,
  size,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { Ribbon } from '../ribbon';
import { PfMonthlyCard } from './pfMonthlyCard';

const Card = ({ tid, art, color, ...place }: Place & { tid: string; art: string; color: string }) => (
  <Panel width={672} height={336} {...place}>
    <Emblem art={art} color={color} x={-214} y={30} width={190} />
    <Ribbon name="active" tid="PFMONTHLYCARD_ACTIVE" x={-214} y={-116} />
    <Title tid={tid} x={-84} y={124} align="left" width={396} height={54} />
    <Text name="requirement" x={-84} y={80} align="left" size={size.small} width={396} height={32} />
    <Note tid="PFMONTHLYCARD_0" x={-84} y={42} align="left" width={396} height={30} />
    <GoodsRow x={114} y={-24} width={396} />
    <Bar look="gold" text="" x={16} y={-116} width={200} />
    <Countdown x={16} y={-116} color={ink.gold} />
    <TextButton small name="btnClaim" right={24} y={-116} width={176} height={60} />
  </Panel>
);

export default (
  <node name="pfMonthlyCard" {...full}>
    <PfMonthlyCard />
    <Backdrop scene="czLaurels" />
    <ActivityHeader top={0} tid="PFMONTHLYCARD_TITLE" art="czLaurel" color="#a8f0c0" />
    <node name="content" top={316} bottom={12} width={672}>
      <Enter />
      <Card name="superCard" tid="PFMONTHLYCARD_SUPER" art="czVip1" color="#a8f0c0" y={176} />
      <Card name="supremeCard" tid="PFMONTHLYCARD_SUPREME" art="czVip3" color="#ffc470" y={-176} />
    </node>
  </node>
);
