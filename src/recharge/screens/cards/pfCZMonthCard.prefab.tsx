import {
  Backdrop,
  Divider,
  Emblem,
  Enter,
  full,
  ink,
  Motes,
  Note,
  Panel,
  type Place,
  size,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PfCZMonthCard } from './pfCZMonthCard';

const Card = ({ art, color, ...place }: Place & { art: string; color: string }) => (
  <Panel width={332} height={760} y={-100} {...place}>
    <Motes color={color} y={-130} reach={150} />
    <Emblem art={art} color={color} y={400} width={250} />
    <Title name="title" y={226} width={296} height={56} />
    <Text name="days" y={176} size={size.small} color={ink.good} width={296} height={32} />
    <Divider y={144} width={270} />
    <Note tid="LYCZMAIN_NOW" y={112} width={296} height={30} />
    <GoodsRow name="now" y={42} width={300} align="center" />
    <Note tid="LYCZMAIN_DAILY" y={-42} width={296} height={30} />
    <GoodsRow name="daily" y={-112} width={300} align="center" />
    <TextButton name="btnClaim" tid="sameless_2" metal="jade" y={-222} width={260} />
    <TextButton name="btnBuy" y={-310} width={260} />
  </Panel>
);

export default (
  <node name="pfCZMonthCard" {...full}>
    <PfCZMonthCard />
    <Backdrop scene="czMoonLake" />
    <node name="cards" y={44} width={688} height={1000}>
      <Enter />
      <Card name="moonCard" art="czMoon" color="#a8d4ff" x={-174} />
      <Card name="sunCard" art="czSun" color="#ffc470" x={174} />
      <Note tid="LYCZMAIN_CARD_NOTE" y={-514} width={660} height={40} />
    </node>
  </node>
);
