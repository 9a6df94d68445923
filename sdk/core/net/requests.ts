/*
 * Turns the outcomes of `send` into the answers that callers expect. `getText` and `postText` hand
 * on plain text with the adapter's headers, while `request` builds a reply with a code through
 * `replyTo` and `recordIn`. An outcome is an answer, a timeout or a broken way, and an answer
 * still has to pass `isGood` and, as text, `isRefusal`.
 */
import { logInfo } from '../log.ts';
import { parseRecord } from '../online/record.ts';
import { adapterHeaders, requestHeaders } from './headers.ts';
import { SdkNetUtils } from './SdkNetUtils.ts';
import { isGood, isRefusal, type Message, send } from './send.ts';

/** What callers of `getText` receive for a request that failed. */
const FAILED = '{"msg":"请求错误","code":-1}';

const GET_MS = 3000;
const POST_MS = 5000;

/** The host adapters' way to fetch a text. The servers' refusals "-1" and "-2" are not handed on. */
export async function getText(url: string, answer: (text: string) => void): Promise<void> {
  // The device record goes along only when the url equals the login url in full, game version
  // included.
  const headers = adapterHeaders(url === SdkNetUtils.getLoginUrl());
  const outcome = await send({ url, headers, timeout: GET_MS });
  if (outcome.kind === 'timeout') logInfo('request timeout : ', url);
  if (outcome.kind === 'broken') logInfo('request error : ', url);
  // On a refusal the callback is never called, so a caller can't count on hearing back.
  if (outcome.kind !== 'answer' || !isGood(outcome.status)) answer(FAILED);
  else if (!isRefusal(outcome.text)) answer(outcome.text);
}

export type PostAnswer = (answer: string | { code: 500; data: null }) => void;

/** The host adapters' way to send a text. Tells whether the server took it. */
export async function postText(url: string, body: string, answer?: PostAnswer): Promise<boolean> {
  const outcome = await send({ method: 'POST', url, headers: adapterHeaders(), body, timeout: POST_MS });
  if (outcome.kind === 'answer') {
    // Here the callback stays silent and only the returned `false` tells of the failure; the
    // record with code 500 is kept for requests that got no answer.
    if (!isGood(outcome.status) || isRefusal(outcome.text)) return false;
    logInfo('===setDataForHttpPust onreadystatechange url:', url);
    logInfo('===setDataForHttpPust onreadystatechange response:', outcome.text);
    answer?.(outcome.text);
    return true;
  }
  if (outcome.kind === 'timeout') logInfo('网络超时，断开连接 request timeout : ', url);
  if (outcome.kind === 'broken') logInfo('request error : ', url, outcome.error);
  answer?.({ code: 500, data: null });
  return false;
}

interface Reply {
  /** 200 is success. */
  code: number;
  data?: unknown;
  msg: string;
}

/**
 * Headers given here replace the default ones as a whole; they aren't merged. `bytes` and `body`
 * are left out because `request` works them out from `dataType`, `method` and `data`.
 */
export interface RequestOptions extends Partial<Omit<Message, 'bytes' | 'body'>> {
  url: string;
  dataType?: 'json' | 'arraybuffer';
  data?: string;
  success?: (reply: Reply) => void;
  fail?: (reply: Reply) => void;
  complete?: (reply: Reply) => void;
}

/** A request whose answer is a record with `code`, `data` and `msg`, or raw bytes. */
export async function request(options: RequestOptions): Promise<void> {
  const {
    url,
    method = 'GET',
    dataType = 'json',
    headers = requestHeaders(),
    data,
    timeout = POST_MS,
  } = options;
  // Raw bytes are for GET only: a POST that asks for 'arraybuffer' is still read as a record. In
  // the same way, `data` is dropped unless the method is POST.
  const bytes = method === 'GET' && dataType === 'arraybuffer';
  const body = method === 'POST' ? data : undefined;
  const reply = await replyTo({ url, method, headers, body, timeout, bytes });
  if (reply.code === 200) options.success?.(reply);
  else {
    logInfo(`request ${url} fail`, reply);
    options.fail?.(reply);
  }
  options.complete?.(reply);
}

async function replyTo(message: Message): Promise<Reply> {
  const outcome = await send(message);
  if (outcome.kind === 'timeout') return { code: 503, msg: '网络超时' };
  if (outcome.kind === 'broken') logInfo('网络错误:', outcome.error);
  // A broken request ends here too, with status 0 in its message.
  if (outcome.kind !== 'answer') return { code: 502, msg: '服务器返回status异常:0' };
  if (!isGood(outcome.status)) return { code: 502, msg: `服务器返回status异常:${outcome.status}` };
  // Bytes carry no code of their own, so an empty body is what counts as failure.
  if (message.bytes) {
    const got = outcome.bytes && outcome.bytes.byteLength > 0;
    return got ? { code: 200, data: outcome.bytes, msg: '成功' } : { code: 500, msg: '服务器返回异常' };
  }
  return recordIn(outcome.text, message.method === 'POST');
}

function recordIn(text: string, posted: boolean): Reply {
  const record = isRefusal(text) ? undefined : parseRecord<Partial<Reply>>(text);
  if (!record) return { code: 501, msg: '服务器返回异常' };
  // The code must be the number 200; the text "200" fails. `{"code":200,"data":5}` becomes code
  // 200, data 5 and an empty `msg`, while a POST answered with code 403 becomes 501 with 403 in
  // its message.
  if (record.code === 200) return { code: 200, data: record.data, msg: record.msg ?? '' };
  return { code: 501, msg: posted ? `服务器返回code异常:${record.code}` : '服务器返回code异常' };
}
