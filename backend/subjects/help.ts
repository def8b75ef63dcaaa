/*
 * Hands out agreements and help texts as web pages and contracts as PDF. The service calls mostly
 * answer with an address made by addressOf, and the page route at the end renders the text when
 * that address is opened. Contracts are built afresh from the bill's code on each request and
 * never stored. Whether one counts as signed is read from the state of the waybill or order. The
 * PDF download takes its login token from the query, as it is served by a plain address.
 */
import { AgreementTemplateTypeEnum, HelpCenterEnum } from '@/config/enums/agreements';
import { HelpCenterServerServiceProxy } from '@/services/auth/helpCenter';
import { AgreementInfoServiceServiceProxy, AgreementServiceProxy } from '@/services/bill/agreement';

import { refuse } from '../answers';
import type { Documents } from '../documents';
import { loginOf } from '../model/accounts';
import { ordersOf, waybillsOf } from '../model/freight/documents';
import { hasReached } from '../model/freight/transport';
import type { Platform } from '../model/platform';
import { htmlPage } from '../pages/page';
import { pdfOf } from '../pdf';
import { serve, serveAddress, serveGuests } from '../routes';

const contract = '货物委托合同';

/**
 * The keys double as the list of documents that exist: addressOf refuses a type without an entry
 * here. All contract templates share one title.
 */
const titles: Readonly<Partial<Record<string, string>>> = {
  [HelpCenterEnum.RegistrationAgreement]: '用户注册协议',
  [HelpCenterEnum.PrivacyProtocol]: '用户隐私协议',
  [HelpCenterEnum.LegalDeclaration]: '法律声明',
  [HelpCenterEnum.AboutUs]: '关于我们',
  [HelpCenterEnum.BankAgreement]: '银行卡支付协议',
  [HelpCenterEnum.ScoringRules]: '评分规则',
  [HelpCenterEnum.ExitMechanism]: '退出机制公示',
  [HelpCenterEnum.PricingRule]: '计价规则协议',
  [HelpCenterEnum.CancellationAccount]: '平台账户注销须知',
  [HelpCenterEnum.EnterpriseAgreement]: '企业服务协议',
  [HelpCenterEnum.DriveAgreement]: '司机服务协议',
  [HelpCenterEnum.CarrierAgreement]: '承运协议',
  [HelpCenterEnum.SafetyNotice]: '安全告知书',
  ...Object.fromEntries(Object.values(AgreementTemplateTypeEnum).map((type) => [type, `${contract}（范本）`])),
};

const paragraphs = [
  '本页由本地平台提供，仅供开发与演示使用，不构成任何法律文件。',
  '平台为货主、承运企业与司机提供货源发布、运单管理、运费结算等服务。使用前请确认您已阅读并理解全部条款。',
  '您应当如实填写资料，妥善保管账号与密码，并对账号下的操作负责。',
  '平台仅在提供服务所必需的范围内收集和使用您的信息，并采取合理措施保护其安全。',
  '如对条款有疑问，请联系平台客服。',
];

const pageOf = (title: string) =>
  htmlPage(
    title,
    'body { font: 16px/1.8 sans-serif; margin: 0 auto; max-width: 40em; padding: 16px } h1 { font-size: 20px; text-align: center }',
    `<h1>${title}</h1>${paragraphs.map((text, index) => `<p>${index + 1}. ${text}</p>`).join('')}`,
  );

/**
 * Used both for the addresses handed out and for the route that answers them, so the two can't
 * drift apart.
 */
const path = '/help/page';

/**
 * Object.hasOwn keeps inherited names such as toString from passing as a document type. The origin
 * comes from the request, so the address leads back to the host the client has called.
 */
const addressOf = (type: string, request: Request) =>
  Object.hasOwn(titles, type) ? `${new URL(request.url).origin}${path}?type=${type}` : refuse('暂无此文档');

/**
 * Prints the code as given, without looking up whether such a bill exists. A missing code leaves
 * the number blank.
 */
const contractOf = (billCode = '') => Buffer.from(pdfOf(contract, [`单据编号：${billCode}`, ...paragraphs]));

/** Whoever accepts an order or a waybill signs its contract. */
const isSigned = (documents: Documents, code: string) =>
  !!waybillsOf(documents).find((waybill) => waybill.billCode === code && hasReached(waybill, 'goingLoad')) ||
  !!ordersOf(documents).find(({ billCode, state }) => billCode === code && ['accepted', 'finish'].includes(state));

/** The help centre's documents and the templates of contracts, as pages. */
export const help = ({ documents }: Platform) => [
  ...serveGuests(HelpCenterServerServiceProxy, {
    getHelpCenterToHtml: ({ query, request }) => addressOf(query.TypeId, request),
  }),
  ...serve(AgreementServiceProxy, {
    getAgreementUrl: ({ query, request }) => ({ url: addressOf(query.type, request) }),
    // No enterprise has templates of its own here.
    getAgreementTemps: () => ({ items: [], totalCount: 0 }),
    // The same PDF as the download gives, here as base64 text inside the answer. It can be
    // previewed before signing, as isSigned isn't asked.
    previewAgreementBySysCode: ({ query }) => ({
      isFake: false,
      fileBase64Str: contractOf(query.SysCode).toString('base64'),
    }),
  }),
  ...serve(AgreementInfoServiceServiceProxy, {
    hasAgreement: ({ query }) => ({ hasAgreement: isSigned(documents, query.billcode) }),
    // Before the contract is signed there is nothing to show, which is an empty list and not a
    // refusal. Afterwards the address is that of the general template page, not of a text for this
    // bill.
    fileShowBySysCode: ({ query, request }) => ({
      urls: isSigned(documents, query.SysCode)
        ? [addressOf(AgreementTemplateTypeEnum.CarrierDriverAgreement, request)]
        : [],
    }),
  }),
  serveAddress('GET', '/api/services/Bill/AgreementInfoService/DownPdf', ({ query }) =>
    loginOf(documents, query.token ?? '')
      ? new Response(contractOf(query.sysCode), { headers: { 'Content-Type': 'application/pdf' } })
      : refuse('登录已失效，请重新登录'),
  ),
  serveAddress('GET', path, ({ query }) => pageOf(titles[query.type ?? ''] ?? '文档不存在')),
];
