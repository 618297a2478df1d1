/*
 * Lays out the sheet of the quick reward: a banner, the goods that may come, the privilege panel
 * and the button with the price. The upper parts hang from the top edge, and the last lines and
 * the button from the bottom edge. The component can therefore hide the privilege panel and
 * shorten the content, and the rest closes up.
 */
import { GoodsRow } from '@/items/kit';
import { ink, Panel, ref, Rich, size, Text, TextButton } from '@/ui/kit';
import { LySYQuick } from './lySYQuick';
import { SkyBanner } from './skyBanner';

/**
 * At the height of 830 the privilege panel spans 484 to 652 from the top. Shortened to 650, the
 * content has its goods end at 472 and `extTip` begin at 482, so nothing overlaps.
 */
export default (
  <node name="lySYQuick">
    <LySYQuick content={ref('content')} />
    <node name="content" width={600} height={830}>
      <SkyBanner art="travelSwift">
        <Text name="tipDesc" x={96} width={350} height={160} size={size.large} color={ink.gold} />
      </SkyBanner>
      <Panel ground="inset" top={216} width={592} height={256}>
        <GoodsRow name="sv" wrap cell={98} gap={15} width={552} y={108} anchorY={1} />
      </Panel>
      <Panel name="buTimesNode" ground="rowPaper" top={484} width={592} height={168}>
        <Text
          name="privilegeDesc"
          align="left"
          left={24}
          top={8}
          width={370}
          height={60}
          size={size.small}
          color={ink.darkTitle}
        />
        <GoodsRow name="rewardNode" left={24} bottom={10} width={360} cell={80} />
        <TextButton name="btnLink" tid="SY_DETAILS" metal="plain" small right={24} y={34} width={160} />
        <TextButton name="btnGoTo" metal="jade" small right={24} y={-34} width={160}>
          <Rich name="price" imageAtlas="items" y={2} color={ink.onJade} />
        </TextButton>
      </Panel>
      <Text name="extTip" bottom={138} width={570} height={30} size={size.small} color={ink.darkGood} />
      <Rich name="spendNum" bottom={102} color={ink.dark} />
      <TextButton name="btnOk" bottom={24} width={340}>
        <Rich name="label" imageAtlas="items" y={2} size={size.large} color={ink.onGold} />
      </TextButton>
    </node>
  </node>
);
