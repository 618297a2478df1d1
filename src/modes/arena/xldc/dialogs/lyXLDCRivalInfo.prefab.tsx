/*
 * Lays out a rival's dialog: head, name, score, sect and title on top, three team panels below and
 * the challenge button at the foot. Each team has four card places, and each place holds both a
 * card and a covered tile, of which the script shows one.
 */
import { PlayerHead, TitleBadge } from '@/player/head';
import { ink, LittleCard, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { TEAMS } from '../xldcRules';
import { LyXLDCRivalInfo } from './lyXLDCRivalInfo';

/**
 * The cells are spread evenly around the panel's centre, at -205.5, -68.5, 68.5 and 205.5.
 */
const CARDS = [0, 1, 2, 3];

/**
 * The panels start at 140, 324 and 508 and the last ends at 680, which leaves room for the button
 * below. The script picks panels and cells by the names team and card and numbers them in order,
 * so no other node beside them may use these names.
 */
export default (
  <node name="lyXLDCRivalInfo">
    <LyXLDCRivalInfo content={ref('content')} />
    <node name="content" width={600} height={790}>
      <PlayerHead x={-226} top={16} />
      <Text name="playerName" x={-150} top={10} align="left" bold color={ink.dark} width={260} height={38} />
      <Text name="score" x={-150} top={50} align="left" size={size.small} color={ink.dark} width={260} height={34} />
      <Text name="sect" x={-150} top={86} align="left" size={size.small} color={ink.dark} width={260} height={34} />
      <TitleBadge x={198} top={38} width={200} />
      {Array.from({ length: TEAMS }, (_, team) => (
        <Panel ground="inset" name="team" top={140 + 184 * team} width={584} height={172}>
          <Title
            name="index"
            x={-272}
            y={56}
            align="left"
            size={size.body}
            color={ink.darkTitle}
            width={200}
            height={38}
          />
          <node x={120} y={56} width={26} height={26}>
            <Sprite frame="ui:icon-crossed-swords" color={ink.darkTitle} />
          </node>
          <Text
            name="power"
            x={142}
            y={56}
            align="left"
            size={size.small}
            bold
            color={ink.darkTitle}
            width={130}
            height={34}
          />
          {CARDS.map((place) => (
            <node name="card" x={137 * (place - 1.5)} y={-24} width={100} height={100}>
              <LittleCard scale={0.9} />
              <node name="unknown" width={100} height={100}>
                <Sprite frame="ladder:enemy" />
                <Title text="?" color={ink.faint} />
              </node>
            </node>
          ))}
        </Panel>
      ))}
      <TextButton name="btnChallenge" tid="LYXLDC_CHALLENGE" bottom={8} width={240} />
    </node>
  </node>
);
