import { type Firm, firms } from '../../../sdkConfig/firms.ts';
import { DocumentKind } from '../constants.ts';

/** The body of the user agreement, the same for all firms. */
export const agreement = `
1、用户应当按照本协议和已经公布的规则使用产品和服务。
2、用户可以反馈使用中遇到的问题，反馈的内容应当真实。
3、用户发布的内容应当遵守法律法规，不得侵害他人的权益。
4、用户与客服人员沟通时应当文明礼貌，不得辱骂和骚扰。
5、用户应当妥善保管自己的账号，不得借给他人使用。
6、用户对自己在游戏中的行为负责。
`;

/** The body of the privacy policy. */
export const privacy = `
我们尊重并保护每一位用户的隐私。本政策是服务协议的一部分，两者不一致时，以本政策为准。
1、收到的信息。您使用游戏时，我们会收到设备型号、系统版本、设备标识、游戏进度和观看广告的记录；您进行实名认证时，我们还会收到您填写的姓名和身份证号码。
2、信息的使用和披露。我们用这些信息保存进度、展示广告、改进游戏、完成法律要求的实名认证。没有您的同意，我们不向无关的第三方提供您的个人信息，法律另有规定的除外。
3、信息安全。我们用合理的技术和管理措施保护您的信息，防止信息丢失、被滥用或者被他人擅自查看。
`;

// What stands above and below the bodies, for each firm.
export const agreementTopArr = firms.map(
  ({ name }) => `本协议由用户与游戏开发者“${name}”就其提供的产品和服务订立。`,
);
export const agreementBottomArr = firms.map((firm) => closing(firm, firm.effective));
export const privacyTopArr = firms.map(
  ({ name }) =>
    `“${name}”的《隐私政策》由“${name}”（以下称“我们”）与使用者（以下称“用户”或“您”）订立，具有合同效力。`,
);
export const privacyBottomArr = firms.map((firm) => closing(firm, firm.privacyUpdated));

function closing({ address, mail, effective }: Firm, updated?: string): string {
  return [
    `地址：${address}`,
    `邮箱：${mail}`,
    ...(updated ? [`更新日期： ${updated}`] : []),
    `生效日期： ${effective}`,
  ].join('\n');
}

/** The whole text of a document; `protocoltype` 1 to 3 names the firm, anything else the maker. */
export function documentText(kind: DocumentKind, protocoltype: number): string {
  const firm = firms[protocoltype - 1] ? protocoltype - 1 : 0;
  const parts =
    kind === DocumentKind.agreement
      ? [agreementTopArr[firm], agreement, agreementBottomArr[firm]]
      : [privacyTopArr[firm], privacy, privacyBottomArr[firm]];
  return `\n\n${parts.join('\n')}`;
}
