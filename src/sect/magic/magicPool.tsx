/*
 * Draws a spirit above its pool with up to six lanterns, and animates the step that lights one of
 * them. show sets the whole picture from data, while celebrate only plays the change and calls
 * done at its end, when a caller can show the new state. View and layout both work from PLACES and
 * the node names lantern0 to lantern5, so an index means the same step, place and node in both.
 */
import { attrLook } from '@/ui/kit/rows/attrRow';
import { Component, fill, part, Skeleton, tween } from '@/ui';
import { Float, Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';

/** Where the six lanterns float, clockwise from the upper left. */
const PLACES = [[-216, 150], [216, 150], [256, 6], [200, -138], [-200, -138], [-256, 6]] as const; // prettier-ignore

export interface Lantern {
  attr: number;
  /**
   * With 0 the text under the name stays empty.
   */
  gain: number;
  isLit: boolean;
}

/** A spirit in its pool. Each step of the level lights one of the lanterns around it. */
export class MagicPoolView extends Component {
  show(spirit: string, color: string, lanterns: readonly Lantern[]): void {
    fill(this, { spirit: { frame: spirit } });
    for (const light of ['halo', 'mirror']) part(this, light, Sprite).color = color;
    const lit = lanterns.filter(({ isLit }) => isLit).length;
    // Runs from 60 with no lantern lit to 240 with six, which stays within the 255 of full
    // opacity.
    part(this, 'halo').opacity = 60 + 30 * lit;
    // Goes through the places rather than the given lanterns, so that with four entries the nodes
    // 4 and 5 are hidden and keep nothing from the magic shown before.
    PLACES.forEach((_, index) => {
      const lantern = lanterns[index];
      const node = part(this, `lantern${index}`);
      node.active = !!lantern;
      if (!lantern) return;
      const { name, format } = attrLook(lantern.attr);
      fill(node, {
        name,
        gain: lantern.gain ? `+${format(lantern.gain)}` : '',
        lotus: { color: lantern.isLit ? '#ffe6b8' : '#8b7f9c' },
      });
      this.light(index, lantern.isLit);
    });
  }

  /** Lights the lantern of a finished step. With `isLast`, all go out together for the next level. */
  celebrate(step: number, isLast: boolean, done: () => void): void {
    const burst = part(this, 'burst', Skeleton);
    // step counts from 0 and must have a place, so 5 is the highest.
    const [x, y] = PLACES[step]!;
    // The lantern before this one flares up first, which is why later steps wait 0.1 seconds and
    // step 0 starts at once.
    if (step) this.pulse(step - 1);
    this.scheduleOnce(
      () => {
        burst.node.setPosition(x, y + 14);
        burst.node.active = true;
        burst.play('born_end', false);
        // Timed from the start of the burst: the flame appears at 0.1 seconds and the step ends at
        // 0.3. For step 5 as the last one, done comes after 0.1 + 0.3 + 0.3 = 0.7 seconds.
        this.scheduleOnce(() => this.light(step, true), 0.1);
        this.scheduleOnce(() => (isLast ? this.putOut(done) : done()), 0.3);
      },
      step ? 0.1 : 0,
    );
  }

  private light(index: number, isLit: boolean): void {
    const flame = part(this, `lantern${index}/flame`);
    flame.active = isLit;
    // putOut leaves the flames at scale 0; without this a lantern lit again would stay invisible.
    flame.scale = 1;
  }

  private pulse(index: number): void {
    tween(part(this, `lantern${index}/flame`))
      .to(0.05, { scaleX: 1.4, scaleY: 1.4 })
      .to(0.1, { scaleX: 1, scaleY: 1 })
      .start();
  }

  private putOut(done: () => void): void {
    PLACES.forEach((_, index) =>
      tween(part(this, `lantern${index}/flame`))
        .to(0.3, { scaleX: 0, scaleY: 0 })
        .start(),
    );
    // Lasts as long as the tweens above, so done runs when the flames are gone.
    this.scheduleOnce(done, 0.3);
  }
}

/**
 * The sprites of spirit, halo and mirror get their picture or colour from show, and burst stays
 * inactive until celebrate moves it to a lantern.
 */
export const MagicPool = (place: Place) => (
  <node name="pool" {...place}>
    <MagicPoolView />
    <node name="mirror" y={-96} width={620} height={210} opacity={90}>
      <Sprite frame="ui:glow" blend="add" />
    </node>
    <node name="halo" y={20} width={460} height={460}>
      <Sprite frame="ui:glow" blend="add" />
    </node>
    <node name="spirit" y={16} width={232} height={232}>
      <Sprite />
      <Float />
    </node>
    {PLACES.map(([x, y], index) => (
      <node name={`lantern${index}`} x={x} y={y} width={190} height={130}>
        <node name="flame" y={26}>
          <Glow width={150} />
          <node y={16} width={34} height={40}>
            <Sprite frame="ui:icon-candlebright" />
          </node>
        </node>
        <node name="lotus" y={10} width={62} height={62}>
          <Sprite frame="ui:icon-lotus" />
        </node>
        <node y={-42} width={188} height={54}>
          <Sprite frame="ui:money" />
          <Text name="name" y={12} size={size.note} width={172} height={26} />
          <Text name="gain" y={-12} size={size.note} color={ink.good} width={172} height={26} />
        </node>
      </node>
    ))}
    <node name="burst" scale={0.5} active={false}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);
