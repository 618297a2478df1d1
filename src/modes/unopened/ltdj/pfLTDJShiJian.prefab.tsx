/*
 * Lays out four fighters in a row above a bar with two counters and their buttons. PfLTDJShiJian
 * fills only the buttons, so the counters keep the text given here.
 */
import { PlayerHead } from '@/player/head';
import { full, Panel, Rich, SignButton, Text, TextButton } from '@/ui/kit';
import { PfLTDJShiJian } from './newsPages';

/**
 * Cards 160 wide at steps of 170 span 670, the width of the bar below.
 */
const ROLES = [-255, -85, 85, 255];

export default (
  <node name="pfLTDJShiJian" {...full}>
    <PfLTDJShiJian />
    <node name="roleParents" y={120}>
      {ROLES.map((x) => (
        <Panel name="role" ground="row" x={x} width={160} height={210}>
          <PlayerHead y={30} />
          <Text name="userName" tid="LTDJ_OPEN_SLOT" y={-72} width={148} height={36} />
        </Panel>
      ))}
    </node>
    <Panel ground="soft" y={-80} width={670} height={80}>
      <Rich name="times" text="0/0" x={-310} align="left" width={160} height={36} />
      <SignButton name="btnAdd" sign="plus" x={-120} />
      <Rich name="refreshTimes" text="0/0" x={20} width={160} height={36} />
      <TextButton small metal="jade" name="btnRefresh" tid="sameless_56" x={230} width={170} />
    </Panel>
  </node>
);
