// Runs in the page's head. It does what the first scenes need while the browser is compiling the client's code: it
// downloads and decodes their pictures, and creates the canvas with its graphics context.
{
  const decode = async (url) => {
    const response = await fetch(url, { priority: 'low' });
    return createImageBitmap(await response.blob(), { premultiplyAlpha: 'premultiply' });
  };
  const urls = document.querySelector('meta[name="first-pictures"]').content.split(' ');
  window.firstPictures = Object.fromEntries(urls.map((url) => [url, decode(url).catch(() => null)]));

  // With the attributes that `src/engine/stage.ts` asks for. Whoever asks again gets the same context.
  window.firstCanvas = document.createElement('canvas');
  window.firstCanvas.getContext('webgl2', { antialias: devicePixelRatio < 2, stencil: true });
}
