/** Mountain outlines that tile seamlessly, so that a strip can scroll forever. */
import { randomFrom } from '../random';

export interface RidgeShape {
  width: number;
  height: number;
  /** How many great peaks stand in one width; lesser ones stand between them. */
  peaks: number;
  /** 1 for broad hills, above 1.5 for pillars. */
  steepness: number;
  /** The size of the small rocks on the slopes. */
  rough: number;
  seed: number;
}

/** Heights of the outline, one for each unit from the left. */
export function ridgeProfile({ width, height, peaks, steepness, rough, seed }: RidgeShape): number[] {
  const random = randomFrom(seed);
  const range = (count: number, low: number, high: number) =>
    Array.from({ length: count }, (_, index) => ({
      x: ((index + 0.15 + random() * 0.7) / count) * width,
      reach: ((width / count) * (0.5 + random() * 0.5)) / steepness,
      top: low + random() * (high - low),
      lean: 0.7 + random() * 0.6,
    }));
  const places = [...range(peaks, 0.6, 1), ...range(peaks * 2 + 1, 0.3, 0.62), ...range(peaks * 5, 0.2, 0.42)];
  const waves = Array.from({ length: 12 }, (_, index) => ({
    turns: Math.round(peaks * 3 * (index + 1) + random() * 6),
    phase: random() * Math.PI * 2,
    size: rough / (index + 1) ** 0.8,
  }));
  const outline = Array.from({ length: width + 1 }, (_, x) => {
    let total = 0;
    for (const { x: at, reach, top, lean } of places) {
      let distance = x - at;
      if (distance > width / 2) distance -= width;
      if (distance < -width / 2) distance += width;
      const side = Math.abs(distance) / (distance < 0 ? reach * lean : reach / lean);
      // A high power of the sum keeps the tallest peak of a place and rounds the valleys.
      total += (top * Math.exp(-1.4 * side ** 1.55)) ** 6;
    }
    return total ** (1 / 6);
  });
  const tallest = Math.max(...outline);
  return outline.map((y, x) => {
    const rocks = waves.reduce(
      (sum, { turns, phase, size }) => sum + Math.sin((x / width) * turns * Math.PI * 2 + phase) * size,
      0,
    );
    return Math.max(4, (y / tallest) * (height - 26) + rocks * (0.4 + y / tallest));
  });
}

/** The closed outline as path data, standing on the lower edge. */
export function ridgePath(profile: number[], height: number, step = 3): string {
  const points = profile.flatMap((y, x) =>
    x % step === 0 || x === profile.length - 1 ? [`${x} ${(height - y).toFixed(1)}`] : [],
  );
  return `M0 ${height}L${points.join('L')}V${height}Z`;
}
