const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | null | undefined)?.then === 'function';

/** For a function whose callback takes an error, or null and the result. */
const promisify =
  <Args extends unknown[], Result>(
    run: (...args: [...Args, callback: (error: unknown, result?: Result) => void]) => void,
  ) =>
  (...args: Args) =>
    new Promise<Result>((resolve, reject) => {
      run(...args, (error, result) => (error ? reject(error) : resolve(result as Result)));
    });

export const PromiseUtil = { isPromise, promisify };
