// Runs in the page before the game's own code. It counts the memory that lies outside the script's heap.
{
  const BYTES_PER_PIXEL = 4;
  const { prototype: gl } = WebGL2RenderingContext;

  /** Calls `note` with the result and the arguments of each call of a method. */
  const watch = (owner, method, note) => {
    const original = owner[method];
    owner[method] = function (...parameters) {
      const result = original.apply(this, parameters);
      note.call(this, result, ...parameters);
      return result;
    };
  };

  /** Bytes by texture or render buffer. An image replaces what the texture held; the game's only have one level. */
  const onCard = new Map();
  const bound = { texture: gl.TEXTURE_BINDING_2D, buffer: gl.RENDERBUFFER_BINDING };
  const note = (context, binding, width, height) =>
    onCard.set(context.getParameter(binding), width * height * BYTES_PER_PIXEL);
  watch(gl, 'texStorage2D', function (_, _target, _levels, _format, width, height) {
    note(this, bound.texture, width, height);
  });
  watch(gl, 'texImage2D', function (_, _target, level, _format, ...rest) {
    if (level) return;
    // Either width, height, border, format, type and data follow, or format, type and an image.
    const { width, height } = rest.length > 3 ? { width: rest[0], height: rest[1] } : rest[2];
    note(this, bound.texture, width, height);
  });
  watch(gl, 'renderbufferStorage', function (_, _target, _format, width, height) {
    note(this, bound.buffer, width, height);
  });
  watch(gl, 'deleteTexture', (_, texture) => onCard.delete(texture));
  watch(gl, 'deleteRenderbuffer', (_, buffer) => onCard.delete(buffer));

  // Weak references, so that the meter keeps nothing alive.
  const [pictures, sounds] = [[], []];
  watch(window, 'createImageBitmap', (promise) =>
    promise.then(
      (bitmap) => pictures.push(new WeakRef(bitmap)),
      () => {},
    ),
  );
  watch(document, 'createElement', (element) => {
    if (element instanceof HTMLCanvasElement) pictures.push(new WeakRef(element));
  });
  watch(BaseAudioContext.prototype, 'decodeAudioData', (promise) =>
    promise.then(
      (samples) => sounds.push(new WeakRef(samples)),
      () => {},
    ),
  );

  // The game cuts loops out of what it decodes.
  window.AudioBuffer = class extends AudioBuffer {
    constructor(options) {
      super(options);
      sounds.push(new WeakRef(this));
    }
  };

  const sum = (sizes) => sizes.reduce((total, size) => total + size, 0);
  const alive = (references) => references.map((reference) => reference.deref()).filter(Boolean);
  window.memoryMeter = () => ({
    textures: sum([...onCard.values()]),
    // A bitmap that was freed has no size.
    pictures: sum(alive(pictures).map(({ width, height }) => width * height * BYTES_PER_PIXEL)),
    sound: sum(alive(sounds).map(({ length, numberOfChannels }) => length * numberOfChannels * 4)),
  });
}
