/*
 * Lays out the page on which a soil devours another or is refined. The stage above shows the soil
 * with its name and description, and the panel below sets the current passives beside the pending
 * ones. The controls of the two modes sit in the separate nodes `devour` and `refine`, which cover
 * the same area, so a mode can be shown or hidden as a whole.
 */
import { Emblem, Enter, full, Heading, IconButton, ink, Note, Panel, Rich, Sprite, TextButton, Title } from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { EntryList, GearSlot } from '../../kit';
import { PfSMCardXiRangXiLian } from './pfSMCardXiRangXiLian';

/**
 * The panel ends at 16 + 650 = 666 from the bottom and the stage begins at 680, which leaves a gap
 * of 14. In `devour`, the slot, its hint and the `peak` title stand in the column of the pending
 * list and overlap each other, so they are alternatives and not meant to appear all together.
 */
export default (
  <node name="pfSMCardXiRangXiLian" {...full}>
    <PfSMCardXiRangXiLian />
    <node name="stage" top={0} bottom={680} width={720}>
      <Emblem color="#dff08a" width={290} y={60}>
        <node name="soil" width={210} height={210}>
          <Sprite />
        </node>
      </Emblem>
      <node y={-130} width={600} height={56}>
        <Sprite frame="ui:title-plate" color="#707070" />
        <Title name="tName" width={480} height={52} />
      </node>
      <Panel ground="soft" y={-196} width={640} height={64}>
        <Rich name="tDesc" width={610} height={60} size={24} />
      </Panel>
      <IconButton name="btnDraw" icon="ui:icon-sprout" tid="BTN_lyXiRangActivity" top={24} right={26} />
    </node>
    <Panel bottom={16} width={688} height={650}>
      <Enter />
      <Heading tid="XI_RANG_PASSIVES" top={20} />
      <EntryList name="current" x={-166} y={240} />
      <EntryList name="pending" x={166} y={240} />
      <node name="devour">
        <GearSlot name="material" x={166} y={130} />
        <Note name="devourHint" tid="PFITEMDETAILXIRANG_10" x={166} y={-10} width={290} />
        <Title name="peak" tid="PFITEMDETAILXIRANG_15" x={166} y={70} width={290} height={100} color={ink.good} />
        <TextButton name="btnTunShi" tid="PFITEMDETAILXIRANG_11" y={-252} width={280} />
      </node>
      <node name="refine">
        <Note name="refineHint" tid="PFITEMDETAILXIRANG_7" y={-151} width={640} height={30} />
        <CostButton y={-226} width={230} />
        <TextButton name="btnKeep" tid="XI_RANG_KEEP" metal="plain" x={-226} y={-252} width={190} />
        <TextButton name="btnSave" tid="GEAR_SAVE_ROLL" metal="jade" x={226} y={-252} width={190} />
      </node>
    </Panel>
  </node>
);
