// Runs in the page's head. It does what the first scenes need while the browser is compiling the client's code: it
// downloads and decodes their pictures, and creates the canvas with its graphics context.
{
  const urls = document.querySelector('meta[name="first-pictures"]').content.split(' ');
  const blobs = urls.map(async (url) => (await fetch(url, { priority: 'low' })).blob());
  const decode = async (blob) => createImageBitmap(await blob, { premultiplyAlpha: 'premultiply' });
  window.firstPictures = Object.fromEntries(urls.map((url, at) => [url, decode(blobs[at]).catch(() => null)]));
  window.firstDownloads = Promise.allSettled(blobs);

  // Creating the graphics context blocks the page, so this waits until the splash is drawn. The attributes are those that
  // `src/engine/stage.ts` asks for, since whoever asks second gets the context of the first.
  const canvas = document.createElement('canvas');
  const createContext = () => canvas.getContext('webgl2', { antialias: devicePixelRatio < 2, stencil: true });
  requestAnimationFrame(() => setTimeout(createContext));
  window.firstCanvas = canvas;
  // The client can't start on a lost context, and creates another canvas then.
  canvas.addEventListener('webglcontextlost', () => delete window.firstCanvas);
}
