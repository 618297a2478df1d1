/*
 * Registers the node trees of the battle's views with `fightAssets`; each key must equal the
 * template name that `fightAnim` asks for.
 */
import { PfFighExtAssets } from './pfFighExtAssets';
import { cardToken, monsterFigure, portraitFigure, roleBoard, roleFigure } from './templates';

export default (
  <node name="pfFighExtAssets">
    <PfFighExtAssets
      extraAssets={[
        { key: 'card', source: cardToken },
        { key: 'boss', source: monsterFigure },
        { key: 'liHui', source: portraitFigure },
        { key: 'role', source: roleFigure },
        { key: 'board', source: roleBoard },
      ]}
    />
  </node>
);
