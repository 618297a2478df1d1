import { ETileListView, ink, List, Panel, ref, size, Text } from '@/ui/kit';
import { LyZMBargainirgOthers } from './lyZMBargainirgOthers';

export default (
  <node name="lyZMBargainirgOthers">
    <LyZMBargainirgOthers content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={560} height={560}>
      <Panel ground="inset" top={0} bottom={0} width={548}>
        <List top={0} bottom={8} width={536} gap={5} empty="LYZMBARGAINIRG_7" layout={{ padding_begin: 10 }}>
          <Panel name="member" ground="rowPaper" width={532} height={64}>
            <Text name="who" align="left" left={20} color={ink.dark} width={280} height={38} />
            <Text
              name="seen"
              align="right"
              right={20}
              size={size.small}
              color={ink.darkFaint}
              width={190}
              height={34}
            />
          </Panel>
        </List>
      </Panel>
    </node>
  </node>
);
