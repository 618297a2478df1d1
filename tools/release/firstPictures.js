// Runs in the page's head. It downloads and decodes the first scenes' pictures while the client's code is starting,
// since creating the graphics context and compiling the code would hold them up.
{
  const decode = async (url) => {
    const response = await fetch(url, { priority: 'low' });
    return createImageBitmap(await response.blob(), { premultiplyAlpha: 'premultiply' });
  };
  const urls = document.querySelector('meta[name="first-pictures"]').content.split(' ');
  window.firstPictures = Object.fromEntries(urls.map((url) => [url, decode(url).catch(() => null)]));
}
