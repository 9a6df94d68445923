import { logInfo } from '../../core/log.ts';

/** Why a host has refused a call. */
export interface Failure {
  code?: number;
  message: string;
  /** What the host itself has said. */
  told: unknown;
}

/** Hosts answer through functions in what passes to them. */
export interface Answers<Result = unknown> {
  success: (result?: Result) => void;
  fail: (error?: unknown, code?: number) => void;
}

/** A call of a host: what passes, and what comes back. */
export type Call<Options extends object = object, Result = unknown> = (
  options: Options & Answers<Result>,
) => void;

/** Some hosts leave the result out. */
export type Answer<Result> = { ok: true; result?: Result } | { ok: false; failure: Failure };

type Passed<Called> = Called extends (options: infer Options) => void ? Options : never;
type ResultOf<Called> = Passed<Called> extends { success: (result?: infer Result) => void } ? Result : never;

/**
 * Calls a host and waits for its first answer; later ones change nothing. It never throws: what the host
 * lacks is refused like what it doesn't want.
 */
export function ask<Host extends object, Name extends keyof Host & string>(
  host: Host,
  name: Name,
  options?: Omit<Passed<NonNullable<Host[Name]>>, keyof Answers>,
): Promise<Answer<ResultOf<NonNullable<Host[Name]>>>> {
  return new Promise((settle) => {
    const fail = (error?: unknown, code?: number) => {
      const failure = failureOf(error, code);
      logInfo(`${name} fail`, failure.message, failure.code ?? '');
      settle({ ok: false, failure });
    };
    try {
      const called = host[name] as Call<object, ResultOf<NonNullable<Host[Name]>>>;
      called.call(host, { ...options, success: (result) => settle({ ok: true, result }), fail });
    } catch (error) {
      fail(error);
    }
  });
}

type Sync<Called> = Extract<Called, (...given: never[]) => unknown>;

/** Calls a host that answers at once. There is no answer from one that lacks the call, or throws. */
export function tell<Host extends object, Name extends keyof Host & string>(
  host: Host | undefined,
  name: Name,
  ...given: Parameters<Sync<Host[Name]>>
): ReturnType<Sync<Host[Name]>> | undefined {
  const called = host?.[name] as ((...given: unknown[]) => ReturnType<Sync<Host[Name]>>) | undefined;
  try {
    return called?.call(host, ...given);
  } catch (error) {
    logInfo(`${name} fail`, error);
    return undefined;
  }
}

/** Each host has its own names for what went wrong. */
function failureOf(error: unknown, code?: number): Failure {
  const { errMsg, msg, message, code: own } = Object(error) as Record<string, unknown>;
  return {
    code: code ?? (typeof own === 'number' ? own : undefined),
    message: String(errMsg ?? msg ?? message ?? (typeof error === 'string' ? error : '')),
    told: error,
  };
}
