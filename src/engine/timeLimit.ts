/** For a request's `signal`: ends it after so many ms. Browsers of older phones lack `AbortSignal.timeout`. */
export function timeLimit(ms: number): AbortSignal {
  const request = new AbortController();
  setTimeout(() => request.abort(new Error('timed out')), ms);
  return request.signal;
}
