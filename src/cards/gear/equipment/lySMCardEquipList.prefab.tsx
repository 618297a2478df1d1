import { ETileListView, ink, ItemCell, List, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { WearRow } from '../kit';
import { LySMCardEquipList } from './lySMCardEquipList';

export default (
  <node name="lySMCardEquipList">
    <LySMCardEquipList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <List top={4} bottom={4} left={10} right={10} gap={8}>
        <WearRow>
          {[0, 1].map((index) => (
            <node name={`tag${index}`} x={-83 + 150 * index} y={-54} width={146} height={32}>
              <Sprite frame="ui:paper-inset" />
              <Text name="txt" width={134} height={28} size={size.note} bold />
            </node>
          ))}
        </WearRow>
      </List>
      <node name="nothing" active={false}>
        <Panel name="ownWeapon" ground="inset" y={-90} width={520} height={370}>
          <Text tid="GEAR_OWN_WEAPON" y={148} width={480} height={34} size={size.small} color={ink.darkFaint} />
          <ItemCell name="weaponCell" y={56} />
          <Text name="weaponName" y={-34} width={480} height={40} size={size.large} bold color={ink.darkTitle} />
          <Text name="weaponDesc" y={-104} width={460} height={80} size={size.small} color={ink.dark} />
        </Panel>
        <node name="btnMore" y={200} width={560} height={96}>
          <Rich name="txt" width={540} color={ink.darkGood} />
        </node>
      </node>
    </node>
  </node>
);
