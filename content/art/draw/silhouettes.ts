import icons from '@iconify-json/game-icons/icons.json';

/** Silhouettes that the icon set lacks or draws as somebody else, in its square of 512 units. */

const solid = (d: string) => `<path fill="currentColor" fill-rule="evenodd" d="${d}"/>`;

/** The set's own pill is a capsule. This one is a round elixir, steaming on a lotus dish. */
const ELIXIR =
  'M256 140a136 136 0 1 0 .1 0ZM160 268a98 98 0 0 1 78-90a150 150 0 0 0-78 90Z' +
  'M236 386a112 112 0 0 0 130-110a190 190 0 0 1-130 110Z' +
  'M52 356c44 4 74 20 104 44c58 44 142 44 200 0c30-24 60-40 104-44c-14 72-72 108-140 120l16 20H176l16-20C124 464 66 428 52 356Z' +
  'M252 124c-40-44 30-62 4-112c58 48-8 70-4 112ZM168 146c-42-30 2-54-22-88c54 28 10 54 22 88ZM340 146c-14-42 34-46 28-88c34 46-20 56-28 88Z';

/** A comma-shaped bead with a hole for its cord. */
const MAGATAMA =
  'M206 26A230 230 0 0 1 206 486A125 125 0 0 1 206 236A105 105 0 0 0 206 26Z' +
  'M206 326a36 36 0 1 1 0 72a36 36 0 0 1 0 -72Z';

/** Shoulders in a robe that is crossed in front. */
const ROBE = 'M64 500C70 436 118 408 182 396L262 500ZM448 500C442 436 394 408 330 396L256 464L284 500Z';

const OLD_FACE =
  'M256 190C318 204 350 244 344 306C338 364 304 404 256 404C208 404 174 364 168 306C162 244 194 204 256 190Z' +
  // Smiling eyes, wrinkles above them, and the mouth.
  'M188 290C200 268 226 268 238 290C224 282 202 282 188 290ZM274 290C286 268 312 268 324 290C310 282 288 282 274 290Z' +
  'M206 246C228 236 284 236 306 246C284 244 228 244 206 246ZM250 306L262 306L266 328L246 328Z';

const OLD_WOMAN =
  OLD_FACE +
  'M216 352C236 368 276 368 296 352C286 384 226 384 216 352Z' +
  // Hair parted in the middle, and a bun with its pin.
  'M248 172C190 186 152 224 152 316C118 256 130 150 248 136ZM264 172C322 186 360 224 360 316C394 256 382 150 264 136Z' +
  'M256 28C302 28 324 56 318 84C312 108 290 122 256 122C222 122 200 108 194 84C188 56 210 28 256 28Z' +
  'M118 44L186 62L184 76L114 58ZM394 104L328 86L331 74L398 90Z' +
  'M142 336a11 11 0 1 0 .1 0ZM370 336a11 11 0 1 0 .1 0Z';

const OLD_MAN =
  // A round cap with its button and brim.
  'M256 20a20 20 0 1 0 .1 0ZM130 158C132 92 186 62 256 62C326 62 380 92 382 158C300 138 212 138 130 158Z' +
  'M112 174C206 148 306 148 400 174L394 204C306 178 206 178 118 204Z' +
  'M158 212C220 196 292 196 354 212C358 244 356 268 350 290C330 280 300 280 280 300L256 292L232 300C212 280 182 280 162 290C156 268 154 244 158 212Z' +
  'M176 246C194 226 222 228 236 242C218 238 196 240 176 246ZM336 246C318 226 290 228 276 242C294 238 316 240 336 246Z' +
  'M190 266C202 252 222 252 232 266C220 262 202 262 190 266ZM322 266C310 252 290 252 280 266C292 262 310 262 322 266Z' +
  // Large ears bring luck.
  'M140 226C112 216 104 250 116 282C124 304 138 308 146 296ZM372 226C400 216 408 250 396 282C388 304 374 308 366 296Z' +
  'M160 306C190 292 220 300 240 320L256 310L272 320C292 300 322 292 352 306C364 390 316 450 256 504C196 450 148 390 160 306Z' +
  'M224 346C244 336 268 336 288 346C270 362 242 362 224 346Z';

const MIRROR_LADY =
  // Two loops of hair above the face.
  'M240 122C180 120 148 86 158 48C172 8 232 14 246 66ZM222 96C196 92 180 74 184 56C192 40 218 48 222 96Z' +
  'M272 122C332 120 364 86 354 48C340 8 280 14 266 66ZM290 96C316 92 332 74 328 56C320 40 294 48 290 96Z' +
  'M250 160C206 176 186 206 188 272C158 220 168 140 250 132ZM262 160C306 176 326 206 324 272C354 220 344 140 262 132Z' +
  'M256 172C298 188 318 218 312 262C306 304 286 330 256 338C226 330 206 304 200 262C194 218 214 188 256 172Z' +
  'M216 250C224 238 238 238 246 250C236 246 226 246 216 250ZM266 250C274 238 288 238 296 250C286 246 276 246 266 250Z' +
  'M242 300C252 294 260 294 270 300C262 310 250 310 242 300Z' +
  // A mirror in each hand, lightning in both.
  'M104 278a86 86 0 1 0 .1 0ZM122 300L66 372L98 372L84 428L144 352L112 352Z' +
  'M408 278a86 86 0 1 0 .1 0ZM426 300L370 372L402 372L388 428L448 352L416 352Z' +
  'M206 350C236 366 276 366 306 350L318 500L194 500Z';

const TAIL = solid('M256 176C214 142 204 70 272 4C306 66 300 142 256 176Z');
/** A fox's head before a fan of nine tails. */
const NINE_TAILS =
  [-4, -3, -2, -1, 0, 1, 2, 3, 4].map((at) => `<g transform="rotate(${at * 25} 256 320)">${TAIL}</g>`).join('') +
  `<g transform="translate(82 150) scale(.68)">${icons.icons['fox-head'].body}</g>`;

/** Serpents that grow from one root and look in all directions. */
const MANY_HEADS = [
  { size: 0.62, angle: 24, side: 1 },
  { size: 0.68, angle: -20, side: -1 },
  { size: 0.9, angle: -22, side: 1 },
]
  .map(({ size, angle, side }) => {
    const place = `translate(256 500) rotate(${angle}) scale(${side * size} ${size}) translate(-215 -508)`;
    return `<g transform="${place}">${icons.icons['sea-serpent'].body}</g>`;
  })
  .join('');

export const ownSilhouettes: Record<string, { body: string }> = {
  pill: { body: solid(ELIXIR) },
  magatama: { body: solid(MAGATAMA) },
  'old-woman': { body: solid(OLD_WOMAN) + solid(ROBE) },
  'old-man': { body: solid(OLD_MAN) },
  'mirror-lady': { body: solid(MIRROR_LADY) },
  'nine-tails': { body: NINE_TAILS },
  'many-heads': { body: MANY_HEADS },
};
