import {
  Backdrop,
  Badge,
  Bar,
  BigCard,
  Countdown,
  Divider,
  EmptyNote,
  full,
  Head,
  Heading,
  IconButton,
  ink,
  ItemCell,
  Layout,
  LittleCard,
  type Metal,
  metals,
  Money,
  Note,
  Panel,
  Price,
  Rich,
  size,
  Stars,
  Tab,
  Text,
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';

const items = ['pill.jade', 'tied-scroll', 'fire-gem.azure', 'crystal-cluster.violet', 'lotus.violet', 'ticket'];

/** The kit's basic pieces. `pfKitRows` and `pfKitDraw` show the others. */
export default (
  <node name="pfKit" {...full}>
    <Backdrop />
    <TitleBar text="背包" />
    <Panel name="cells" top={204} left={24} right={24} height={488}>
      <node top={-59} left={0} anchorX={0} height={60}>
        <Layout spacingX={4} />
        {['道具', '装备', '材料', '玉符', '魂器'].map((text, index) => (
          <Tab text={text} on={!index}>
            {index === 2 && <Badge right={-4} top={-6} />}
          </Tab>
        ))}
      </node>
      {items.map((icon, index) => (
        <ItemCell
          icon={icon}
          quality={index + 1}
          num={['24', '6', '120', '9', '3.2万', '1'][index]}
          x={(index - 2.5) * 108}
          y={170}
          scale={0.9}
        >
          {index === 3 && <Badge right={-6} top={-6} />}
        </ItemCell>
      ))}
      <BigCard hero="dragon-head" quality={6} camp="huo" lv="80" title="烛九" stars={4} x={-214} y={-54} />
      <BigCard hero="sea-turtle" quality={4} camp="shui" lv="75" title="玄龟" stars={2} x={4} y={-54} />
      <LittleCard scale={0.9} hero="dragon-head" quality={5} camp="huo" lv="80" stars={5} x={174} y={30} />
      <LittleCard scale={0.9} hero="sea-turtle" quality={3} camp="shui" lv="75" stars={3} x={282} y={30} />
      <Head scale={0.82} icon="lady" frame={1002} x={174} y={-120} />
      <Head scale={0.82} frame={1005} x={282} y={-120} />
    </Panel>
    <node name="row" top={712} left={24} right={24} height={108}>
      <Panel ground="row" {...full}>
        <ItemCell icon="key" quality={3} scale={0.75} x={-278} />
        <Text text="幻境钥" x={-220} y={18} align="left" color={ink.text} size={size.large} />
        <Note text="可启幻境之门，每日可得三枚" x={-220} y={-22} align="left" />
        <TextButton small text="前往" metal="jade" right={18} />
      </Panel>
    </node>
    <node name="buttons" top={840} left={24} right={24} height={170}>
      {(Object.keys(metals) as Metal[]).map((metal, index) => (
        <TextButton
          text={['突破', '整理', '取消', '解散', '已领取'][index]}
          metal={metal}
          x={(index - 2) * 134}
          y={42}
          width={126}
        />
      ))}
      {(Object.keys(metals) as Metal[]).map((metal, index) => (
        <TextButton
          small
          text={['领取', '前往', '返回', '拒绝', '未达成'][index]}
          metal={metal}
          x={(index - 2) * 134}
          y={-36}
          width={122}
        />
      ))}
    </node>
    <Heading text="静坐修炼" top={1006} />
    <Bar progress={0.6} look="gold" top={1086} left={40} width={300} />
    <Bar progress={0.35} text="1,260 / 3,600" top={1080} left={370} width={310} />
    <Stars count={3} top={1122} left={40} />
    <Stars count={9} top={1122} left={134} />
    <Price icon="items:fire-gem.azure" num={`<color=${ink.bad}>12</color>/40`} top={1117} left={330} />
    <Countdown text="02:14:09" top={1120} left={500} />
    <Money icon="ui:icon-two-coins" num="52.7万" top={1170} left={40} />
    <Money icon="ui:icon-crystal-cluster.azure" num="3,280" top={1170} left={222} />
    <Badge num={12} top={1175} left={410} />
    <Title text="云中客" top={1164} left={470} />
    <Divider top={1222} />
    <node name="icons" top={1250} left={0} right={0} height={110}>
      {[
        ['ui:icon-calendar', '签到'],
        ['ui:icon-trophy-cup', '排行'],
        ['ui:icon-tied-scroll', '任务'],
      ].map(([icon, text], index) => (
        <IconButton icon={icon!} text={text} x={index * 104 - 280} y={16}>
          {index === 0 && <Badge right={0} top={0} />}
        </IconButton>
      ))}
      <EmptyNote text="暂时没有任何道具哦" x={190} y={4} scale={0.7} />
    </node>
    <Rich
      text={`获得<color=${ink.good}>筑基丹</color>×3，<color=${ink.gold}>修为大增</color>`}
      top={1384}
      size={size.body}
    />
  </node>
);
