/** Who answers to the player, as the agreement and the privacy policy name them. */
export interface Firm {
  name: string;
  address: string;
  mail: string;
  /** When the documents came into force. */
  effective: string;
  /** The maker's privacy policy names no date of its last change. */
  privacyUpdated?: string;
}

/** The maker, then its two publishers; `protocoltype` 1 to 3 chooses one. Fill in before a release. */
export const firms: [maker: Firm, ...publishers: Firm[]] = [
  {
    name: '示例科技有限公司',
    address: '示例市示例路 1 号',
    mail: 'service@example.com',
    effective: '2022年4月22日',
  },
  {
    name: '示例网络科技有限公司',
    address: '示例市示例路 2 号',
    mail: 'service@publisher-one.example.com',
    effective: '2021年9月1日',
    privacyUpdated: '2021年9月1日',
  },
  {
    name: '示例互动娱乐有限公司',
    address: '示例市示例路 3 号',
    mail: 'service@publisher-two.example.com',
    effective: '2022年6月1日',
    privacyUpdated: '2022年6月1日',
  },
];

/** The software registration that a plain web page shows. */
export const registration = { owner: firms[0].name, number: '2022SR0000000', age: '8' };
