import { CloseButton, full, TextButton } from '@/ui/kit';
import { HostSheet } from './hostSheet';
import { LyBZMain } from './lyBZMain';

export default (
  <node name="lyBZMain" {...full}>
    <LyBZMain />
    <HostSheet height={450}>
      <node name="layoutBuns" y={-146}>
        <TextButton name="btnLeave" tid="LYDTMAIN_1" metal="jade" x={-146} width={268}>
          <CloseButton />
        </TextButton>
        <TextButton name="btnStart" tid="LYDTMAIN_0" x={146} width={268} />
      </node>
    </HostSheet>
  </node>
);
