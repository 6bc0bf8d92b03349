import { ofSection, service } from '../../service'

/** What a section may cost at most, as it is announced. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernoticepricecontrol/getPriceControlDetail': ofSection((section) => ({
    ...section,
    noticeName: `${section.bidSectionName}招标控制价公示`,
    remarksFileId: 'attachments',
    content: `<p>根据有关规定，现将<b>${section.bidSectionName}</b>招标控制价公示如下：</p>
      <table><tr><th>项目</th><th>金额（元）</th></tr><tr><td>分部分项工程费</td><td>98234500.00</td></tr><tr><td>措施项目费</td><td>6120300.00</td></tr></table>
      <p>对公示内容有异议的，请在公示期内以书面形式提出。</p>`,
  })),
})
