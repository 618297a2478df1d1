/** Receives the number of bytes that have arrived and, if the server has named it, that of all. */
export type OnProgress = (received: number, total: number) => void;

/** Nothing arrived for too long. */
export class Silence extends Error {}

/**
 * Fetches a response with all of its body. Only `patience` milliseconds without any arrival end it, so that a slow download
 * isn't taken for a dead one.
 */
export async function fetchWhole(
  url: string,
  patience: number,
  options?: RequestInit,
  onProgress?: OnProgress,
): Promise<Response> {
  const abortion = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => abortion.abort(), patience);
  };
  wait();
  try {
    const response = await fetch(url, { ...options, signal: abortion.signal });
    const { status, headers } = response;
    const total = Number(headers.get('content-length'));
    const onPart = (received: number) => {
      wait();
      onProgress?.(received, total);
    };
    const body = await readBody(response, onPart);
    // A status such as 204 allows no body, not even an empty one.
    return new Response(body.byteLength ? body : null, { status, headers });
  } catch (error) {
    throw abortion.signal.aborted ? new Silence(`nothing arrived from ${url}`) : error;
  } finally {
    clearTimeout(timer!);
  }
}

/** Reads a response and reports after each part how many bytes have arrived. */
function readBody({ body }: Response, onPart: (received: number) => void): Promise<ArrayBuffer> {
  let received = 0;
  const parts = new TransformStream<Uint8Array<ArrayBuffer>>({
    transform(part, output) {
      onPart((received += part.length));
      output.enqueue(part);
    },
  });
  return new Response(body?.pipeThrough(parts)).arrayBuffer();
}
