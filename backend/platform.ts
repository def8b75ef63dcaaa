/*
 * Builds the platform that answers the app's requests. Creation seeds the documents, asks each
 * subject for its routes and keeps these in a map by verb and path. A request is matched to its
 * route, joined with the login its token names and handled in a transaction over the documents;
 * the result or the failure then becomes a Response. The returned object adds controls that play
 * staff, driver and transfers on the same platform object that the routes work on.
 */
import { accountsOf, loginOf, tokenOf } from './model/accounts';
import { endedLogin, failure, Refusal, success } from './answers';
import { devSettings } from './devSettings';
import { createDocuments } from './documents';
import { playDriver, switchApproval } from './driver';
import type { ApprovalOrder, DriverOrder } from './driver';
import { createFaults } from './faults';
import { createHub } from './hub';
import type { Platform } from './model/platform';
import { type Transfer, transfer } from './model/transfers';
import { readCall } from './routes';
import type { Route } from './routes';
import { seed } from './seed/seed';
import { createSettings } from './model/settings';
import { playStaff, type StaffOrder, waitingForStaff } from './staff';
import { account } from './subjects/account';
import { biddings } from './subjects/biddings';
import { carriers } from './subjects/carriers';
import { bankCards } from './subjects/bankCards';
import { channels } from './subjects/channels';
import { codes } from './subjects/codes';
import { collectionTemplates } from './subjects/collectionTemplates';
import { contacts } from './subjects/contacts';
import { enterprise } from './subjects/enterprise';
import { evaluations } from './subjects/evaluations';
import { exceptions } from './subjects/exceptions';
import { feedback } from './subjects/feedback';
import { files } from './subjects/files';
import { cars } from './subjects/fleet/cars';
import { drivers } from './subjects/fleet/drivers';
import { ships } from './subjects/fleet/ships';
import { fuelCards } from './subjects/fuelCards';
import { goods } from './subjects/goods';
import { help } from './subjects/help';
import { lines } from './subjects/lines';
import { informationFees } from './subjects/informationFees';
import { invoices } from './subjects/invoices';
import { login } from './subjects/login';
import { maps } from './subjects/maps';
import { messages } from './subjects/messages';
import { offers } from './subjects/offers';
import { orders } from './subjects/orders';
import { plans } from './subjects/plans';
import { points } from './subjects/points';
import { payPassword } from './subjects/payPassword';
import { promoterCodes } from './subjects/promoters';
import { receipts } from './subjects/receipts';
import { recognition } from './subjects/recognition';
import { rates } from './subjects/rates';
import { reference } from './subjects/reference';
import { settings } from './subjects/settings';
import { settlement } from './subjects/settlement';
import { spreadsheets } from './subjects/spreadsheets';
import { wallet } from './subjects/wallet';
import { waybills } from './subjects/waybills';

/** Each answers the operations of one subject. */
const subjects: readonly ((platform: Platform) => Route[])[] = [
  login,
  codes,
  account,
  promoterCodes,
  enterprise,
  settings,
  reference,
  contacts,
  goods,
  collectionTemplates,
  points,
  lines,
  help,
  messages,
  files,
  recognition,
  waybills,
  receipts,
  exceptions,
  evaluations,
  maps,
  wallet,
  payPassword,
  bankCards,
  channels,
  fuelCards,
  feedback,
  cars,
  drivers,
  ships,
  rates,
  settlement,
  invoices,
  informationFees,
  plans,
  orders,
  biddings,
  offers,
  spreadsheets,
  carriers,
];

/**
 * With no argument it works on fresh documents, the real clock and a log that drops everything; a
 * caller may replace any of the four, for example to fix the time.
 */
export function createPlatform({
  documents = createDocuments(),
  now = Date.now,
  log = () => undefined,
  shared = devSettings,
}: Partial<Pick<Platform, 'documents' | 'now' | 'log' | 'shared'>> = {}) {
  const platform: Platform = { documents, now, log, shared, hub: createHub() };
  // Runs before the subjects are called, so a subject that reads documents while it builds its
  // routes finds them seeded.
  seed(platform);

  // The key is the verb, a space and the path, as in `GET /some/path`. If two subjects offer the
  // same key, the one later in `subjects` replaces the earlier without notice.
  const routes = new Map(
    subjects.flatMap((subject) => subject(platform)).map((route) => [`${route.verb} ${route.path}`, route]),
  );

  const answer = async (request: Request): Promise<Response> => {
    // Only the path takes part in the match; the query reaches the handler through the call.
    const path = new URL(request.url).pathname;
    const route = routes.get(`${request.method} ${path}`);
    if (!route) {
      log(`No subject answers ${request.method} ${path}`);
      // Thrown inside an async function, so it surfaces as a rejection that the catch below turns
      // into an answer.
      throw new Refusal('本地平台暂不提供此功能', 200);
    }
    // Looked up for guest routes too, so that their handlers can recognise a caller who is logged
    // in.
    const login = loginOf(documents, tokenOf(request));
    // Relies on `endedLogin` throwing: nothing returns here, so the handler would otherwise run
    // without an account.
    if (!login && !route.guests) endedLogin();
    // The body is read before the transaction begins. `account` and `token` land beside `query`
    // and `body`; without a login the spread adds nothing, and a guest's handler finds both
    // undefined.
    const call = { ...(await readCall(request)), ...login };
    const result = await documents.transaction(() => route.handle(call));
    // A handler that builds its own Response bypasses the envelope; any other result, undefined
    // included, goes through `success`.
    return result instanceof Response ? result : success(path, result);
  };

  // What `createFaults` wraps turns its rejections into responses itself, so a refusal reaches it
  // as an answer and not as an exception.
  const { handle, faults } = createFaults((request) =>
    answer(request).catch((error: unknown) => {
      // A refusal is an expected outcome and is not logged. Any other error is logged with its
      // stack, while the app gets just the general message with status 500.
      if (error instanceof Refusal) return failure(error);
      log(
        `${request.method} ${new URL(request.url).pathname} failed: ${error instanceof Error ? error.stack : String(error)}`,
      );
      return failure({ message: '服务器内部错误', status: 500, fields: {} });
    }),
  );

  return {
    ...platform,
    handle,
    faults,
    settings: createSettings(platform),
    waiting: () => waitingForStaff(platform),
    staff: (order?: StaffOrder) => playStaff(platform, order),
    driver: (order: DriverOrder) => playDriver(platform, order),
    approval: (order: ApprovalOrder) => switchApproval(platform, order),
    transfer: (order: Transfer) => transfer(platform, order),
    /** The name under which the hub knows whoever has this phone number. */
    accountId: (phone: string) => accountsOf(documents).find((account) => account.phone === phone)?.id,
  };
}
