import { html } from 'hono/html'
import { DEMO_CODE } from '../codes'
import { platforms } from '../facts/companies'
import { DEMO_PASSWORD, type Person } from '../facts/people'
import { page } from './page'

/** Where a demonstration begins: the client in a phone's frame, and beside it whoever one can be. A phone shows the client alone. */
export const startDesk = (people: Person[]) =>
  page(
    'Tarvel',
    html`<script>
        if (innerWidth < 700) location.replace('/')
      </script>
      <style>
        body {
          display: flex;
          gap: 48px;
          justify-content: center;
          max-width: none;
          background: #eef1f6;
        }
        main {
          max-width: 620px;
        }
        .phone {
          position: sticky;
          top: 24px;
          flex: none;
          box-sizing: content-box;
          width: 390px;
          height: min(844px, 100vh - 72px);
          overflow: hidden;
          background: #fff;
          border: 12px solid #1c2430;
          border-radius: 44px;
          box-shadow: 0 24px 48px rgb(28 36 48 / 24%);
        }
        td {
          padding: 5px 16px 5px 0;
          vertical-align: top;
          white-space: nowrap;
        }
        td.soft {
          white-space: normal;
        }
        code {
          font-size: 15px;
          user-select: all;
        }
        .desk {
          width: 100%;
          height: 340px;
          border: 0;
        }
      </style>
      <iframe class="phone" title="Tarvel" src="/index.html"></iframe>
      <main>
        <h1>Tarvel</h1>
        <div class="soft">电子采购平台的手机客户端。左边是它在手机上的样子，背后是一个模拟的平台。</div>
        <h2>用谁的账号登录</h2>
        <div>密码 <code>${DEMO_PASSWORD}</code>　短信验证码 <code>${DEMO_CODE}</code></div>
        <table>
          ${people.map(
            ({ phone, name, about }) =>
              html`<tr>
                <td><code>${phone}</code></td>
                <td>${name || '—'}</td>
                <td class="soft">${about}</td>
              </tr>`,
          )}
        </table>
        <h2>交易平台</h2>
        <div>${platforms.map(({ platformName }) => platformName).join('、')}</div>
        <div class="soft">开通业务时按名称查找。</div>
        <iframe class="desk" title="审核台" src="/__platform/desk"></iframe>
        <a href="/__platform/codes" target="_blank">证书二维码</a>
        <span class="soft">供“扫一扫”使用；没有摄像头时，粘贴二维码下方的文字。</span>
      </main>`,
  )
