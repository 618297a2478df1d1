import { ViewContainer, type Container } from 'pixi.js';

/**
 * Each batched vertex has a flag for rounding its position (1). The otherwise unused value 2 selects greyscale, so that
 * grey and coloured sprites share one batch.
 */
export const GREY = 2;

/** Greyscale is also darker, or a disabled gold button would turn silver and be the brightest thing on the screen. */
export const greyBit = {
  name: 'grey-bit',
  vertex: { header: 'out float vGrey;', main: `vGrey = aTextureIdAndRound.x == ${GREY}. ? 1. : 0.;` },
  fragment: {
    header: 'in float vGrey;',
    end: 'finalColor.rgb = mix(finalColor.rgb, vec3(0.62 * dot(finalColor.rgb, vec3(0.299, 0.587, 0.114))), vGrey);',
  },
};

/** Sets greyscale on any display object and its children. */
export function greyPicture(picture: Container, grey: boolean): void {
  if (picture instanceof ViewContainer) {
    picture._roundPixels = (grey ? GREY : 0) as 0 | 1;
    // Geometry that is already batched would keep the old value.
    picture.unload();
  }
  for (const child of picture.children) greyPicture(child, grey);
}
