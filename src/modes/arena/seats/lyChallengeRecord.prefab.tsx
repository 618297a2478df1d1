import { PlayerLine } from '@/player/head';
import { ETileListView, ink, LittleCard, List, Panel, ref, size, Text } from '@/ui/kit';
import { LyChallengeRecord } from './lyChallengeRecord';

const CARDS = [0, 1, 2, 3, 4, 5];

export default (
  <node name="lyChallengeRecord">
    <LyChallengeRecord content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <List top={8} bottom={8} width={612} gap={10} empty="sameless_33">
        <Panel name="challenge" ground="rowPaper" width={604} height={230}>
          <PlayerLine x={-110} y={56} width={360} onPaper />
          <Text
            name="num"
            x={288}
            y={74}
            align="right"
            size={size.small}
            color={ink.darkTitle}
            width={230}
            height={32}
          />
          <Text
            name="time"
            x={288}
            y={38}
            align="right"
            size={size.note}
            color={ink.darkFaint}
            width={260}
            height={30}
          />
          <node name="cards" y={-54}>
            {CARDS.map((place) => (
              <LittleCard name="card" x={98 * place - 245} scale={0.74} />
            ))}
          </node>
        </Panel>
      </List>
    </node>
  </node>
);
