import { ETileListView, full, ink, List, LittleCard, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { SpendSlot } from '../kit';
import { LyUpStarYuLan } from './lyUpStarYuLan';

const caption = { size: size.note, lineHeight: 22, color: ink.dark, height: 46, verticalAlign: 'top' } as const;

export default (
  <node name="lyUpStarYuLan">
    <LyUpStarYuLan content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <List {...full}>
        <Panel ground="rowPaper" width={614} height={176}>
          <LittleCard name="selfNode" x={-246} y={24} scale={0.84} />
          <node x={-182} y={24} width={28} height={28}>
            <Sprite frame="ui:sign-next" color={ink.darkTitle} />
          </node>
          <LittleCard name="compoundNode" x={-118} y={24} scale={0.84} />
          <Text name="tName" x={-182} y={-54} width={220} {...caption} />
          <Panel ground="inset" right={8} width={360} height={160} />
          <List name="spends" horizontal gap={2} right={12} width={352} height={160}>
            <node width={86} height={160}>
              <SpendSlot y={24} scale={0.72} />
              <Text name="count" y={-50} width={86} {...caption} />
            </node>
          </List>
        </Panel>
      </List>
    </node>
  </node>
);
